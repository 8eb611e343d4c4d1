import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Turns what it holds without end; a full turn takes a second unless told otherwise. By the browser's own animation,
 * which goes on while the app works.
 */
export const Turning = ({ seconds = 1, children }: { seconds?: number; children: ReactNode }) => (
  <View style={[styles.turning, { animationDuration: `${seconds}s` } as object]}>{children}</View>
);

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: [{ from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } }],
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as object,
});
