/*
 * Frames a group of tiles with a header that has a coloured bar, a title and room for one more
 * element. The caller supplies the tiles as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * `headerRight` sits at the right edge, because the title takes up all the width that is left.
 */
type DocumentSectionProps = { title?: string; headerRight?: ReactNode; children: ReactNode };

/** A titled section for documents of one kind, with two photos next to each other. */
export const DocumentSection = ({ title, headerRight, children }: DocumentSectionProps) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <View style={styles.bar} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {headerRight}
    </View>
    <View style={styles.tiles}>{children}</View>
  </View>
);

/**
 * `tiles` sets no width for its children, so their own width decides how many fit in a row.
 * `space-between` moves two tiles to the outer edges and leaves a single last one on the left.
 */
const styles = StyleSheet.create({
  section: { marginBottom: px2dp(20), padding: px2dp(30), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: px2dp(24) },
  bar: { width: px2dp(8), height: px2dp(30), marginRight: px2dp(16), backgroundColor: Colors.primary4 },
  title: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: px2dp(24) },
});
