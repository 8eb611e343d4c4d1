import type { ComponentProps, Ref } from 'react';
import { StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

/** A text field without font scaling; the browser's own outline stays away. */
export const TextInput = ({ style, ...props }: Props) => (
  <PlainTextInput allowFontScaling={false} onFocus={darkStatusBar} {...props} style={[styles.input, style]} />
);

const styles = StyleSheet.create({ input: { outlineStyle: 'none', padding: 0 } as object });
