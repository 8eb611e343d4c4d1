/*
 * Renders one cost as a pressable card with its plate, review state, type, amount, person and
 * time. It holds no state of its own: the caller supplies the record and decides what a press
 * does.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { QVTag, Text, Touchable } from '@/common';

import { type CostRecord, isPendingCost, reviewStateOf } from '../costs';

type AuditRowProps = { record: CostRecord; isFuelOrUrea: boolean; onClick: () => unknown };

/** Shows a reported cost in the reviewers' list. */
export function AuditRow({ record, isFuelOrUrea, onClick }: AuditRowProps) {
  const { carNo, driverName, typeName, money, oilCount, costTime, applyState } = record;
  // Always yields a state, since missing or unknown codes fall back to the withdrawn one. The tag
  // prefers the name from the record, but its colour type comes from this table.
  const state = reviewStateOf(record);
  // Empty parts are dropped before joining, so no stray separator appears: a quantity of 50
  // without a type name gives just "50升".
  const description = [typeName, isFuelOrUrea && oilCount ? `${oilCount}升` : ''].filter(Boolean).join(' · ');
  // The whole card reacts to presses in every state; only pending costs also show the review
  // prompt.
  return (
    <Touchable accessibilityRole="button" onPress={onClick} style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.plate}>{carNo}</Text>
        <QVTag name={applyState?.name ?? state.name} type={state.tagType} size="small" />
      </View>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.description}>
          {description}
        </Text>
        <Text style={styles.money}>{`¥${money ?? ''}`}</Text>
      </View>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.smallText}>
          {[driverName, costTime].filter(Boolean).join('  ')}
        </Text>
        {isPendingCost(record) ? <Text style={styles.reviewText}>去审核</Text> : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, gap: px2dp(12), padding: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(16) },
  plate: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  description: { flexShrink: 1, fontSize: px2dp(28), color: Colors.text5 },
  money: { fontSize: px2dp(34), fontWeight: 'bold', fontVariant: ['tabular-nums'], color: Colors.text6 },
  smallText: { flexShrink: 1, fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  reviewText: { fontSize: px2dp(26), color: Colors.primary4 },
});
