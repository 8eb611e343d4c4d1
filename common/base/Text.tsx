import { StyleSheet, Text as PlainText, type TextProps } from 'react-native';

/** Text as the app shows it: in its own size whatever the phone's settings, dark grey unless the screen says otherwise. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlainText allowFontScaling={false} {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { color: '#333333' },
});
