import type { ComponentProps, Ref } from 'react';
import { StatusBar, StyleSheet, TextInput as PlainTextInput } from 'react-native';

import { Colors } from '@/app/theme';

const darkStatusBar = () => StatusBar.setBarStyle('dark-content');

type Props = ComponentProps<typeof PlainTextInput> & { ref?: Ref<PlainTextInput> };

/**
 * A text field without font scaling; a browser adds no outline, shows the placeholder paler than what is typed, and
 * lets a narrow place hold it.
 */
export const TextInput = ({ style, ...props }: Props) => (
  <PlainTextInput
    allowFontScaling={false}
    placeholderTextColor={Colors.text3}
    onFocus={darkStatusBar}
    {...props}
    style={[styles.input, style]}
  />
);

const styles = StyleSheet.create({ input: { outlineStyle: 'none', padding: 0, minWidth: 0 } as object });
