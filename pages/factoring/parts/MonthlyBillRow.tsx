/*
 * Shows one monthly bill as a card with its name, state, amount and last repayment day, and opens
 * the bill's details when tapped. All data comes from the bill passed in.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatDay, formatSum } from '@/business/loan';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { MonthlyBill } from '../apiTypes';

import { BillStateTag } from './BillStateTag';

export function MonthlyBillRow({ bill }: { bill: MonthlyBill }) {
  // Used twice: for the tag and as a parameter of the details screen, so both start from the same
  // state.
  const status = bill.repayStatus?.code;
  // The first argument of formatSum tells whether an amount exists. It compares with undefined
  // rather than testing truthiness, so a bill of 0 counts as having an amount.
  const amount = bill.thisTimeTotalAmount;
  // The details screen is given billId, and id stands in when billId is null or undefined.
  return (
    <Touchable
      onPress={() => goTo('FactoringBillDetails', { billId: bill.billId ?? bill.id, status })}
      style={styles.card}
    >
      <View style={styles.row}>
        <Text style={styles.name}>{bill.name}</Text>
        <BillStateTag state={status} />
      </View>
      <View style={styles.row}>
        <Text style={styles.amount}>{formatSum(amount !== undefined, amount)}</Text>
        <Picture name="iconRightGray02" />
      </View>
      <View style={styles.row}>
        <Text style={styles.smallText}>{bill.code?.name}</Text>
        <Text style={styles.smallText}>{`最后还款日期 ${formatDay(bill.repayDateEnd)}`}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px2dp(12), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: px2dp(28), color: Colors.text4 },
  amount: { fontSize: px2dp(48), fontWeight: 'bold' },
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
});
