/*
 * Gives its children a rounded, padded container with an optional heading, which is left out when
 * no title is passed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/** A white card on the page that shows a problem with a waybill. */
export const Card = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {children}
  </View>
);

/**
 * The banner in ExceptionReportCard uses a negative margin equal to this padding to reach the
 * edges, and overflow cuts it to the rounded corners. Change the padding in both places.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  title: { marginBottom: px2dp(20), fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
});
