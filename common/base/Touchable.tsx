import { useState } from 'react';
import { Keyboard, Platform, type TouchableOpacityProps } from 'react-native';

import { ignoreEarlyTaps } from '@/app/host';
import { withPageLock } from '@/app/navigation';

import { createActionGuard } from '../buttons/useGuardedPress';

import { TouchArea } from './TouchArea';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & {
  /**
   * Until the returned promise settles, the page is locked and other taps are ignored. Use `void` for tasks that the
   * user doesn't have to wait for.
   */
  onPress?: () => unknown;
  /** Closes the keyboard, which would cover the page or message that the tap opens. */
  dismissesKeyboard?: boolean;
};

const isWeb = Platform.OS === 'web';
/** In browsers, a link, because a touchable can be a card with buttons, and a button can't contain others. */
const defaultRole = isWeb ? 'link' : 'button';

/** A tappable area that dims slightly while pressed. */
export function Touchable({ onPress, dismissesKeyboard, ...props }: TouchableProps) {
  const [runUnlessBusy] = useState(() => createActionGuard());

  function handlePress() {
    if (dismissesKeyboard) Keyboard.dismiss();
    void withPageLock(() => runUnlessBusy(onPress));
  }
  const isTappable = onPress && !props.disabled && props.accessible !== false;
  // Browsers have no image buttons.
  const ownRole = isWeb && props.accessibilityRole === 'imagebutton' ? undefined : props.accessibilityRole;
  return (
    <TouchArea
      activeOpacity={0.8}
      {...props}
      accessibilityRole={ownRole ?? (isTappable ? defaultRole : undefined)}
      onPress={onPress && ignoreEarlyTaps(handlePress)}
    />
  );
}
