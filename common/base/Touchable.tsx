import { useState } from 'react';
import { Keyboard, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

import { whenSeen } from '@/app/host';
import { withPageLock } from '@/app/navigation';

import { oneAtATime } from '../buttons/useGuardedPress';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & {
  /**
   * While the promise that it gives runs, the page is held and no other tap counts; `void` sets free what the user need
   * not wait for.
   */
  onPress?: () => unknown;
  /** Closes the keyboard, which would cover what the tap opens or tells. */
  endsTyping?: boolean;
};

/** What can be tapped: it dims a little while pressed. */
export function Touchable({ onPress, endsTyping, ...props }: TouchableProps) {
  const [run] = useState(() => oneAtATime());

  function press() {
    if (endsTyping) Keyboard.dismiss();
    void withPageLock(() => run(onPress));
  }
  return <TouchableOpacity activeOpacity={0.8} {...props} onPress={onPress && whenSeen(press)} />;
}
