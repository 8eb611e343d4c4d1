/*
 * Lays out one scrollable card: a header with the application number and its state, then whatever
 * the caller nests, then the labelled rows. It fetches and decides nothing, so callers choose the
 * state's wording, its colour and the rows.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type LabelRow, LabelRows, Text } from '@/common';

type LoanApplicationPageProps = {
  /**
   * Without a number the header still shows its caption, with nothing after it.
   */
  applicationNo?: string;
  state?: string;
  /**
   * Applies to the state text alone.
   */
  color: string;
  /**
   * Allowing `false` lets callers write `condition && row` in the list.
   */
  rows: readonly (LabelRow | false)[];
  /**
   * Appears between the header and the rows.
   */
  children?: ReactNode;
};

/** The content of a page about one loan application. */
export const LoanApplicationPage = ({ applicationNo = '', state, color, rows, children }: LoanApplicationPageProps) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <View style={styles.card}>
      <View style={styles.header}>
        <Text selectable style={styles.applicationNo}>{`申请编号: ${applicationNo}`}</Text>
        <Text style={[styles.state, { color }]}>{state}</Text>
      </View>
      {children}
      <LabelRows rows={rows} />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  card: {
    paddingHorizontal: px2dp(24),
    paddingBottom: px2dp(16),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: px2dp(16),
    marginBottom: px2dp(12),
    paddingVertical: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  applicationNo: { flex: 1, fontSize: px2dp(28), fontWeight: 'bold' },
  state: { fontSize: px2dp(28), fontWeight: 'bold' },
});
