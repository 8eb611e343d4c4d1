/*
 * Lays out two equal columns on one card: the balance, with a retry button when a handler is
 * given, and the total to be allocated. The balance arrives as text and just gets a yen sign,
 * whereas the total arrives as a number and is fixed to two decimals before formatting. Both use
 * the same column component, so long amounts shrink to fit one line in either.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { RetryButton, Text } from '@/common';
import type { Action } from '@/common/buttons/useGuardedPress';

type AmountColumnProps = { caption: string; amount: string; onRetry?: Action };

const AmountColumn = ({ caption, amount, onRetry }: AmountColumnProps) => (
  <View style={styles.column}>
    <Text style={styles.caption}>{caption}</Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
      {amount}
    </Text>
    {onRetry ? <RetryButton onRetry={onRetry} /> : null}
  </View>
);

type AllocationTotalsProps = {
  caption?: string;
  /**
   * Text without a currency sign. "--" is shown as "¥ --", with a space, while "12.00" becomes
   * "¥12.00".
   */
  balance: string;
  /** Reloads the balance. Set only if the balance failed to load. */
  onRetry?: Action;
  /**
   * In yuan as a number: 1234.5 reaches `_.formatPrice` as "1234.50".
   */
  total: number;
};

/** The balance of the account that the money comes from, and the total to be allocated. */
export const AllocationTotals = ({ caption = '企业账户余额', balance, onRetry, total }: AllocationTotalsProps) => (
  <View style={styles.card}>
    <AmountColumn caption={caption} amount={balance === '--' ? `¥ ${balance}` : `¥${balance}`} onRetry={onRetry} />
    <AmountColumn caption="拨油总额" amount={_.formatPrice(total.toFixed(2))} />
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  column: { flex: 1, alignItems: 'center' },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  amount: {
    marginTop: px2dp(8),
    fontSize: px2dp(40),
    lineHeight: px2dp(52),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
});
