/*
 * Turns a step and a colour into styled text, and passes on the size tables and style getters for
 * code that needs just the style.
 */
import type { TextProps } from 'react-native';

import { Text } from '../base/Text';

import { regularSizeStyle, semiboldStyle } from './sizes';

export { regularSizes, regularSizeStyle, semiboldSizes, semiboldStyle } from './sizes';

type SizedTextProps = TextProps & {
  /** A step on the scale of font sizes. 1 is the largest. */
  size?: number | string;
  color?: string;
};

/**
 * The caller's `style` comes last, so it overrides size, weight and colour.
 */
export const RegularText = ({ size, color, style, ...textProps }: SizedTextProps) => (
  <Text {...textProps} style={[regularSizeStyle(size, color), style]} />
);

export const SemiboldText = ({ size, color, style, ...textProps }: SizedTextProps) => (
  <Text {...textProps} style={[semiboldStyle(size, color), style]} />
);
