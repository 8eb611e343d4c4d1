import { StyleSheet, Text as PlainText, type TextProps } from 'react-native';

import { isAndroid } from '@/app/theme';

/** Text as the app shows it: in its own size whatever the phone's settings, dark grey unless the screen says otherwise. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlainText allowFontScaling={false} {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  // Some Android phones cut the last character of a text in their own system font.
  text: { color: '#333333', ...(isAndroid && { fontFamily: '' }) },
});
