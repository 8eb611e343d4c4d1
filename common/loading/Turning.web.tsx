import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Turns what it holds, one full turn a second; by the browser's own animation, which goes on while the app works. */
export const Turning = ({ children }: { children: ReactNode }) => <View style={styles.turning}>{children}</View>;

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: [{ from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } }],
    animationDuration: '1s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as object,
});
