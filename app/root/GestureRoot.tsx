import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { tapGuard } from './tapGuard';

/** Gestures work below this. It is asked first about every touch, those in boxes and sheets too, and keeps the blind ones. */
export function GestureRoot({ children }: { children: ReactNode }) {
  const [isBlind] = useState(tapGuard);
  const keep = ({ target, nativeEvent: { timestamp, pageX, pageY } }: GestureResponderEvent) =>
    isBlind({ time: timestamp, x: pageX, y: pageY, met: target as unknown as Element });
  return (
    <GestureHandlerRootView style={styles.fill}>
      <View onStartShouldSetResponderCapture={keep} style={styles.fill}>
        {children}
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
