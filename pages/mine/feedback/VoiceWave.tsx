/*
 * Animates a row of six bars by shifting one fixed pattern of heights along them on a timer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';

const heights = [12, 24, 36, 20, 30, 16];

/** Animated bars that are shown while a voice note is recorded or played. */
export function VoiceWave() {
  // Only grows; the modulo below wraps it. At step 5, the bar with index 2 takes heights[7 % 6],
  // which is 24.
  const [step, setStep] = useState(0);
  useInterval(() => setStep(step + 1), 150);
  return (
    <View style={styles.wave}>
      {heights.map((_, index) => (
        <View key={index} style={[styles.bar, { height: px2dp(heights[(index + step) % heights.length]) }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  wave: { height: px2dp(40), flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  bar: { width: px2dp(5), borderRadius: px2dp(3), backgroundColor: Colors.text3 },
});
