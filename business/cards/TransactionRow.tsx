/*
 * Lays out one transaction in two lines: title and amount above, time and balance below. It prints
 * the texts exactly as given, so signs, currency and date formats are up to the caller; only the
 * colour of the amount is decided here.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

export type TransactionRowProps = {
  title?: string;
  amount?: string;
  /**
   * True colours the amount red; false or undefined leaves it green. It doesn't add a minus sign
   * to `amount`.
   */
  isExpense?: boolean;
  time?: string;
  balance?: string;
  /**
   * Without it the row is disabled and loses its button role, so screen readers don't announce
   * plain information as something to tap.
   */
  onClick?: () => unknown;
};

/** One transaction of a card, with its title, amount, time and balance. */
export const TransactionRow = ({ title, amount, isExpense, time, balance, onClick }: TransactionRowProps) => (
  <Touchable accessibilityRole={onClick && 'button'} disabled={!onClick} onPress={onClick} style={styles.row}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={[styles.amount, isExpense && styles.expense]}>{amount}</Text>
    </View>
    <View style={styles.line}>
      <Text style={styles.text}>{time}</Text>
      <Text style={styles.text}>{balance}</Text>
    </View>
  </Touchable>
);

/**
 * `title` takes the free width and is cut to one line, which leaves room for the amount. `expense`
 * follows `amount` in the style array and so overrides its colour.
 */
const styles = StyleSheet.create({
  row: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(20) },
  title: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  amount: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: '#2CBD26' },
  expense: { color: '#EB2F2F' },
  text: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
