/*
 * Draws a bordered label whose colours come from a named type and whose font size and padding come
 * from a named size. QVTag looks both names up in tables, then lets single props such as `color`
 * and `fontSize` override the results. An optional icon precedes the text, and the label reacts to
 * taps only if it has a handler.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type TagColors = readonly [border: string, background: string, text: string];

/**
 * An unknown type has no entry here. The tag then gets no border or background colour from its
 * type, and its text falls back to #333333.
 */
const colorsByType: Record<string, TagColors | undefined> = {
  default: [Colors.border2, Colors.fill5, Colors.text4],
  yellow: ['#F7BA1E', '#FFFCE8', '#F7BA1E'],
  orange: [Colors.warning2, Colors.warning1, Colors.warning4],
  blue: [Colors.primary2, Colors.primary1, Colors.primary4],
  green: ['#0FC6C2', '#E8FFFB', '#0FC6C2'],
  success: [Colors.success2, Colors.success1, Colors.success4],
  denger: [Colors.danger4, Colors.danger1, Colors.danger4], // sic
  transparent: [Colors.fill1, Colors.fill1, Colors.text5],
};
/**
 * Size names also decide about the padding: a name that is not listed here gives neither a font
 * size nor padding and rounded corners.
 */
const fontSizes: Record<string, number | undefined> = { mini: 11, small: 13 };

type QVTagProps = {
  name?: string;
  /** "default", "yellow", "orange", "blue", "green", "success", "denger" (sic) or "transparent" */
  type?: string;
  /** "mini" or "small" */
  size?: string;
  /**
   * Replaces only the text colour. The border and background still follow `type`.
   */
  color?: string;
  fontSize?: number;
  /** The width and height of the text. */
  width?: number;
  height?: number;
  lineHeight?: number;
  /**
   * Applied before the computed text styles, so a colour set here has no effect; `color` is the
   * way to change it.
   */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  renderIcon?: () => ReactNode;
  onPress?: () => unknown;
};

/** A short label in a frame, for a state or a type. */
export function QVTag({
  name = '',
  type = 'default',
  size = 'mini',
  color,
  renderIcon,
  onPress,
  ...props
}: QVTagProps) {
  const [borderColor, backgroundColor, typeTextColor] = colorsByType[type] ?? [];
  // Kept apart from `fontSize` because the padding depends on the size name alone: "mini" with a
  // `fontSize` of 20 is still padded.
  const defaultFontSize = fontSizes[size];
  const { fontSize = defaultFontSize, width, height, lineHeight } = props;
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      style={[styles.tag, defaultFontSize ? styles.padded : null, { borderColor, backgroundColor }, props.style]}
    >
      {renderIcon?.()}
      <Text
        style={[
          props.textStyle,
          StyleSheet.flatten([
            { color: color ?? typeTextColor ?? '#333333' },
            fontSize ? { fontSize } : null,
            width !== undefined ? { width } : null,
            height !== undefined ? { height } : null,
            lineHeight !== undefined ? { lineHeight } : null,
          ]),
        ]}
      >
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tag: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  padded: { paddingHorizontal: 4, paddingVertical: 1, borderRadius: 4 },
});
