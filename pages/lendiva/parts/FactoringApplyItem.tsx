/*
 * Shows a factoring application as a tappable card, with the amount above and the details in rows.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { formatSum } from '@/business/loan';
import { LabelRows, Text, Touchable } from '@/common';

import type { FactoringApplication } from '../apiTypes';

/**
 * An empty `applyNo` falls back to `applyId`, since `||` skips empty strings too. The rows for the
 * period and the state become false when their value is missing or, for the period, 0. `formatSum`
 * is told separately whether an amount exists, so a sum of 0 counts as present.
 */
export const FactoringApplyItem = ({ data, onclick }: { data: FactoringApplication; onclick: () => unknown }) => (
  <Touchable onPress={onclick} style={styles.card}>
    <Text style={styles.caption}>申请金额(元)</Text>
    <Text style={styles.amount}>{formatSum(data.totalAmount !== undefined, data.totalAmount)}</Text>
    <LabelRows
      style={styles.rows}
      rows={[
        ['申请编号:', data.applyNo || data.applyId],
        data.repayPeriod ? ['申请期数:', `${data.repayPeriod}期`] : false,
        ['提交时间:', data.createTime],
        data.stateName ? ['申请状态:', data.stateName] : false,
      ]}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  caption: { fontSize: px2dp(24), color: Colors.text3 },
  amount: { marginBottom: px2dp(12), fontSize: px2dp(44), fontWeight: 'bold' },
  rows: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
});
