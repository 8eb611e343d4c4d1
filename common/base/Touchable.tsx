import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

import { whenSeen } from '@/app/host';
import { hold } from '@/app/navigation';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & {
  /** While the promise that it gives runs, the page is held; `void` sets free what the user need not wait for. */
  onPress?: () => unknown;
};

/** What can be tapped: it dims a little while pressed. */
export const Touchable = ({ onPress, ...props }: TouchableProps) => (
  <TouchableOpacity activeOpacity={0.8} {...props} onPress={onPress && whenSeen(() => void hold(onPress))} />
);
