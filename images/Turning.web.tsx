import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** The browser turns it by itself, so it keeps turning while the page is busy. */
export function Turning({ period, children }: { period: number; children: ReactNode }) {
  return <View style={[styles.turning, { animationDuration: `${period}ms` } as ViewStyle]}>{children}</View>;
}

const turning = {
  animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};
const styles = StyleSheet.create({ turning: turning as ViewStyle });
