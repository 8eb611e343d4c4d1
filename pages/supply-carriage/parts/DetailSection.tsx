/*
 * Frames its children as a rounded card with an optional title; a missing or empty title leaves
 * out the heading, while the padding around the content stays.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SectionTitle } from '@/common/source';

/** A card of a detail page. */
export const DetailSection = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title ? <SectionTitle title={title} /> : null}
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  content: { paddingVertical: px2dp(16) },
});
