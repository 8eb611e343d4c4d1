import type { ReactNode } from 'react';
import { Platform, StyleSheet, Text as PlainText, type TextProps } from 'react-native';

import { phoneFont } from '@/app/theme';

/**
 * Where the name of a sole trader has no room, iPhones leave only its first character: "济…". So it is cut in its middle, until
 * they cut it at its end as any other text.
 */
const cutOf = (text: ReactNode) =>
  Platform.OS === 'ios' && [text].flat().join('').endsWith('（个体工商户）') ? 'middle' : undefined;

/** Text as the app shows it: in its own size whatever the phone's settings, dark grey unless the screen says otherwise. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlainText allowFontScaling={false} ellipsizeMode={cutOf(props.children)} {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { color: '#333333', fontFamily: phoneFont },
});
