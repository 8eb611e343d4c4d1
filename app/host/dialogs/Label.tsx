import { Platform, StyleSheet, Text, type TextProps } from 'react-native';

import { Colors } from '@/app/theme';

/** Text of a dialog, in its own size whatever the phone's settings. */
export const Label = ({ style, ...props }: TextProps) => (
  <Text allowFontScaling={false} {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  // Some Android phones cut the last character of a text in their own system font.
  text: { fontSize: 16, color: Colors.text6, ...(Platform.OS === 'android' && { fontFamily: '' }) },
});
