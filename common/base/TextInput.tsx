import type { ComponentProps, Ref } from 'react';
import { StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

/** A text field without font scaling; the browser's own outline stays away. */
type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

export const TextInput = ({ style, ...props }: Props) => (
  <PlainTextInput allowFontScaling={false} onFocus={darkStatusBar} {...props} style={[styles.input, style]} />
);

const styles = StyleSheet.create({ input: { outlineWidth: 0, padding: 0 } as object });
