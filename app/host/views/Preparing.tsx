import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

/** Stands for a view that this build does not have yet. */
export const Preparing = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ alignItems: 'center', justifyContent: 'center' }, style]}>
    <Text>此功能尚未完成</Text>
  </View>
);
