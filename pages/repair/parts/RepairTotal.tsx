/*
 * Draws a gradient card with two columns, the count and the amount, in the colors and captions of
 * the given list type. Values and captions are paired by index, so both must keep the same order:
 * count first, amount second.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text } from '@/common';

import type { OrderListType } from '../orders';

export type Totals = { verificationNum?: number | string; verificationMoney?: number | string };

/**
 * A new list type needs an entry here, because the component destructures `variants[type]` without
 * a check.
 */
const variants = {
  1: { colors: ['#4799F9', '#2B66F6'], captions: ['核销条数', '核销金额'] },
  2: { colors: ['#FA642A', '#FC891F'], captions: ['未核销条数', '未核销金额'] },
} as const;

/** The number of orders in a list and their total amount. Without `totals`, both are unknown. */
export function RepairTotal({ type, totals }: { type: OrderListType; totals?: Totals }) {
  const { colors, captions } = variants[type];
  // Loaded totals that lack a number show a formatted zero, because `|| 0` also replaces null and
  // an empty string. The dashes are kept for totals that are absent altogether.
  const values = totals
    ? [_.formatPrice(totals.verificationNum || 0), `¥${_.formatPrice(totals.verificationMoney || 0)}`]
    : ['--', '--'];
  return (
    <LinearGradient colors={colors} style={styles.card}>
      {values.map((value, index) => (
        <View key={captions[index]} style={[styles.column, index > 0 && styles.withDivider]}>
          <Text style={styles.caption}>{captions[index]}</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', margin: px2dp(24), paddingVertical: px2dp(28), borderRadius: px2dp(16) },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: px2dp(16) },
  withDivider: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: 'rgba(255,255,255,0.6)' },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(36), color: 'rgba(255,255,255,0.9)' },
  value: { marginTop: px2dp(8), fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold', color: '#FFF' },
});
