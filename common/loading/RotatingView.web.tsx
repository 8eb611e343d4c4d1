import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Rotates its children endlessly. A full turn takes one second by default. This is a CSS animation, which keeps running
 * while the app is busy.
 */
export const RotatingView = ({ secondsPerTurn = 1, children }: { secondsPerTurn?: number; children: ReactNode }) => (
  <View style={[styles.rotating, { animationDuration: `${secondsPerTurn}s` } as object]}>{children}</View>
);

const styles = StyleSheet.create({
  rotating: {
    animationKeyframes: [{ from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } }],
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as object,
});
