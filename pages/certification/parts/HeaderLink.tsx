/*
 * Draws a text button for a header. It has no state and passes each press straight to `onPress`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

type HeaderLinkProps = { text: string; onPress: () => unknown };

/** What a page's header offers at its right end. */
export const HeaderLink = ({ text, onPress }: HeaderLinkProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text style={styles.text}>{text}</Text>
  </Touchable>
);

/**
 * The full height makes the whole height of the header respond to touch, not just the text.
 */
const styles = StyleSheet.create({
  link: { height: '100%', justifyContent: 'center', paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(28), color: Colors.primary4 },
});
