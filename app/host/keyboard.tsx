import { useEffect, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showFocusedField } from './focusedField';

/** How far the open keyboard reaches above the phone's lower edge, which pages leave free by themselves. */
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
      // By now the page has made room.
      Keyboard.addListener('keyboardDidShow', showFocusedField),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  // Only iOS counts that edge in.
  return Platform.OS === 'ios' ? Math.max(0, height - bottom) : height;
}

/** Fills a window but for the keyboard, below which no phone makes room any more when an app draws behind its bars. */
export function KeyboardRoom({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.fill, style, { paddingBottom: useKeyboardHeight() }]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
