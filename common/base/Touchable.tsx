import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

/** What can be tapped: it dims a little while pressed. */
export const Touchable = (props: TouchableOpacityProps) => <TouchableOpacity activeOpacity={0.8} {...props} />;
