/*
 * Renders pairs of text and handler as rounded links, in the order given; the text is also the
 * React key, so it must be unique.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/** Links to related lists, on the right of a header with a picture. */
export const HeaderLinks = ({ links }: { links: readonly (readonly [text: string, onClick: () => unknown])[] }) => (
  <View style={styles.row}>
    {links.map(([text, onClick]) => (
      <Touchable key={text} accessibilityRole="link" hitSlop={8} onPress={onClick} style={styles.link}>
        <Text style={styles.text}>{text}</Text>
      </Touchable>
    ))}
  </View>
);

/**
 * The row is positioned absolutely, at the bottom right of its parent, and takes no space in the
 * header's layout.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    right: px2dp(24),
    bottom: 0,
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
  },
  link: {
    height: px2dp(56),
    justifyContent: 'center',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(28),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(26), color: Colors.primary4 },
});
