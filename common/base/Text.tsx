import type { ReactNode } from 'react';
import { Platform, StyleSheet, Text as PlainText, type TextProps } from 'react-native';

import { phoneFont } from '@/app/theme';

/**
 * Works around an iOS bug: if the name of a sole trader doesn't fit, iOS shows only its first character ("济…"). Such
 * names are therefore truncated in the middle.
 */
const ellipsizeModeOf = (text: ReactNode) =>
  Platform.OS === 'ios' && [text].flat().join('').endsWith('（个体工商户）') ? 'middle' : undefined;

/** The app's text: it ignores the phone's font size setting, and is dark grey by default. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlainText
    allowFontScaling={false}
    ellipsizeMode={ellipsizeModeOf(props.children)}
    {...props}
    style={[styles.text, style]}
  />
);

const styles = StyleSheet.create({
  text: { color: '#333333', fontFamily: phoneFont },
});
