import { StyleSheet, Text, type TextProps } from 'react-native';

import { Colors, phoneFont } from '@/app/theme';

/** Text in a dialog. Its size does not depend on the phone's font settings. */
export const Label = ({ style, ...props }: TextProps) => (
  <Text allowFontScaling={false} {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { fontSize: 16, color: Colors.text6, fontFamily: phoneFont },
});
