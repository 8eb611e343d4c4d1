/*
 * Draws a section with a bold title, an optional element at the right end of the title row, and
 * any content below it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * Without `right`, the title still stands at the left, because `space-between` puts a single child
 * at the start.
 */
type CardProps = { title: string; right?: ReactNode; children: ReactNode };

/** The white card around each section of a waybill's details. */
export const Card = ({ title, right, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {right}
    </View>
    {children}
  </View>
);

/**
 * There is no top padding because the head's fixed height already leaves room around the title.
 * `overflow` cuts the content off at the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(28),
    paddingBottom: px2dp(20),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.fill1,
  },
  head: { height: px2dp(92), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
});
