/*
 * Pulses a view with a CSS animation, so it needs no effect or animated value.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** A pulsing placeholder for content that is loading. */
export const PulsingBox = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[style, styles.pulsing]} />;

/**
 * `alternate` plays every second run backwards, so the opacity returns to 0 without a jump.
 */
const styles = StyleSheet.create({
  pulsing: {
    animationKeyframes: [{ from: { opacity: 0 }, to: { opacity: 1 } }],
    animationDuration: '800ms',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease',
  } as object,
});
