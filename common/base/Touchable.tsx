import { useState } from 'react';
import { Keyboard, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

import { ignoreEarlyTaps } from '@/app/host';
import { withPageLock } from '@/app/navigation';

import { createActionGuard } from '../buttons/useGuardedPress';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & {
  /**
   * Until the returned promise settles, the page is locked and other taps are ignored. Use `void` for tasks that the
   * user doesn't have to wait for.
   */
  onPress?: () => unknown;
  /** Closes the keyboard, which would cover the page or message that the tap opens. */
  dismissesKeyboard?: boolean;
};

/** A tappable area that dims slightly while pressed. */
export function Touchable({ onPress, dismissesKeyboard, ...props }: TouchableProps) {
  const [runUnlessBusy] = useState(() => createActionGuard());

  function handlePress() {
    if (dismissesKeyboard) Keyboard.dismiss();
    void withPageLock(() => runUnlessBusy(onPress));
  }
  return <TouchableOpacity activeOpacity={0.8} {...props} onPress={onPress && ignoreEarlyTaps(handlePress)} />;
}
