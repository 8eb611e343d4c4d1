import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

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

/** Height of the open keyboard, else 0. Android tells of it only when it stands. */
export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const [show, hide] =
      Platform.OS === 'ios'
        ? (['keyboardWillShow', 'keyboardWillHide'] as const)
        : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      Keyboard.addListener(show, ({ endCoordinates }) => setHeight(endCoordinates.height)),
      Keyboard.addListener(hide, () => setHeight(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return height;
}

let roomWanted = false;
const watchers = new Set<() => void>();

export function setKeyboardRoom(on: boolean) {
  roomWanted = on;
  watchers.forEach((tell) => tell());
}

function watchRoom(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

/** Holds the screens; on iOS it keeps their inputs above the keyboard while a screen wants that. */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const wanted = useSyncExternalStore(watchRoom, () => roomWanted);
  if (Platform.OS !== 'ios') return children;
  return (
    <KeyboardAvoidingView behavior="padding" enabled={wanted} style={styles.fill}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
