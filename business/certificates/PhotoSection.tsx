/*
 * Frames a group of photo tiles with a heading and an optional note. The tiles come in as children
 * and set their own width, which decides how many fit in a row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * The note follows the title on the same line in lighter type, for example to say whether the
 * photos are required.
 */
type PhotoSectionProps = { title: string; note?: string; children: ReactNode };

/** The photos of one certificate below its name, two per row. */
export const PhotoSection = ({ title, note, children }: PhotoSectionProps) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </Text>
    <View style={styles.photos}>{children}</View>
  </View>
);

/**
 * Tiles wrap, and the space left in a row goes between them; a single tile in the last row stays
 * on the left.
 */
const styles = StyleSheet.create({
  section: {
    width: '100%',
    marginBottom: px2dp(20),
    paddingHorizontal: px2dp(30),
    paddingVertical: px2dp(28),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(26), fontWeight: '400', color: Colors.text3 },
  photos: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: px2dp(24),
    marginTop: px2dp(24),
  },
});
