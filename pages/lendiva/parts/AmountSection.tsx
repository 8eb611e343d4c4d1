/*
 * Renders one row of an amount list: a title with an optional overdue tag, then the amount, then a
 * note. The caller passes the amount ready for display, and nothing is formatted or calculated
 * here. Passing `onPress` is what makes the row tappable and gives it the arrow.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type AmountSectionProps = {
  title: string;
  /** Whether part of the amount is overdue. */
  isOverdue?: boolean;
  /**
   * Undefined and an empty string leave out the amount line. The number 0 is still shown, because
   * the check compares with these two values and does not test for truthiness.
   */
  amount?: ReactNode;
  /** Whether to use a small font. Set if the amount is a sentence or zero. */
  hasSmallFont?: boolean;
  /**
   * Applies to the amount alone, not to the title or the note.
   */
  color?: string;
  note?: string;
  /**
   * Without it the row is disabled and its arrow is left out.
   */
  onPress?: () => unknown;
};

/** An amount that is owed. A tap opens its details. */
export const AmountSection = ({ title, isOverdue, amount, hasSmallFont, color, note, onPress }: AmountSectionProps) => (
  <Touchable accessibilityRole="button" disabled={!onPress} onPress={onPress} style={styles.row}>
    <View style={styles.textColumn}>
      <View style={styles.header}>
        <Text style={styles.title}>{title}</Text>
        {isOverdue ? <Text style={styles.tag}>有逾期</Text> : null}
      </View>
      {amount === undefined || amount === '' ? null : (
        <Text style={[hasSmallFont ? styles.smallAmount : styles.amount, color ? { color } : null]}>{amount}</Text>
      )}
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
    {onPress ? <Picture name="iconRightGray02" /> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(28) },
  textColumn: { flex: 1, gap: px2dp(10) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  title: { fontSize: px2dp(28), color: Colors.text4 },
  tag: {
    paddingHorizontal: px2dp(10),
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(34),
    color: Colors.text1,
    backgroundColor: Colors.danger4,
  },
  amount: { fontSize: px2dp(52), fontWeight: 'bold' },
  smallAmount: { fontSize: px2dp(30) },
  note: { fontSize: px2dp(24), color: Colors.text3 },
});
