import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { onBackKey } from './backKey';

/** The phone's back key does this, and nothing else, while the screen is in front. */
export function useBackKey(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  useEffect(() => {
    return onBackKey(() => {
      if (navigation && !navigation.isFocused()) return false;
      newest.current();
      return true;
    });
  }, [navigation]);
}

/** While `active`, the phone's back key only does what the layer on top says. */
export function useKeyGuard(active: boolean, onBack: () => void = () => {}) {
  const newest = useRef(onBack);
  useEffect(() => {
    newest.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    return onBackKey(() => {
      newest.current();
      return true;
    });
  }, [active]);
}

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
