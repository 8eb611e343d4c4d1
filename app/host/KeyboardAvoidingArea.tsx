import { useEffect, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { scrollToFocusedField } from './focusedField';

/** Returns the height of the open keyboard, without the bottom safe area, for which pages leave space themselves. */
function useKeyboardHeight() {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const isIos = Platform.OS === 'ios';
    const subscriptions = [
      Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', (event) => {
        if (isIos) Keyboard.scheduleLayoutAnimation(event);
        setHeight(event.endCoordinates.height);
      }),
      Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', (event) => {
        if (isIos) Keyboard.scheduleLayoutAnimation(event);
        setHeight(0);
      }),
      // When this event arrives, the page is already shorter, so the focused field can be scrolled into view.
      Keyboard.addListener('keyboardDidShow', scrollToFocusedField),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  // Only iOS includes the safe area in this height.
  return Platform.OS === 'ios' ? Math.max(0, height - bottom) : height;
}

/**
 * Keeps its children above the open keyboard. Phones don't do this themselves: iPhones never do, and Android doesn't
 * for apps that draw behind the system bars.
 */
export function KeyboardAvoidingArea({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.fill, style, { paddingBottom: useKeyboardHeight() }]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
