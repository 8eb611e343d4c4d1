/*
 * Turns one monthly bill into a card that opens the details of its loan when pressed. The status
 * code drives most of the differences: it selects the caption, the colours and the optional rows.
 * The type of application decides separately whether the driver is mentioned.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatDay } from '@/business/loan';
import { LabelRows, Text, Touchable } from '@/common';

import type { LoanBill } from '../apiTypes';

/**
 * Keyed by `repayStatus.code`. A code that is not listed gives undefined, so the state text gets
 * no colour from here.
 */
const stateColors: Partial<Record<string, string>> = {
  WAIT_REPAY: Colors.danger4,
  PAYED: Colors.success4, // sic
  OVERDUE: Colors.danger4,
  PAYED_OVERDUE: Colors.success4,
};

/** Shows what is due in one month for one loan of the company or of a driver. */
export function LoanBillCard({ bill }: { bill: LoanBill }) {
  // The two checks of `applyType` are not opposites: the tag needs exactly "DRIVER", while the
  // driver's name and phone appear for everything except "LOGISTICS". A bill without a type
  // therefore shows the driver row but no tag.
  const { applyNo, applyType, repayStatus } = bill;
  // Used in two rows: with 12 periods, of which the third is current, they read "12期" and "3/12".
  // The empty fallback keeps "undefined" out of these texts.
  const periodCount = bill.totalPeriod ?? '';
  // A missing status becomes an empty code, which fails both tests below, so the card reads as an
  // unpaid bill that was never overdue.
  const code = repayStatus?.code ?? '';
  // The prefix covers both "PAYED" and "PAYED_OVERDUE".
  const isPaid = code.startsWith('PAYED');
  // The suffix covers "OVERDUE" and "PAYED_OVERDUE". A bill that was paid late passes both tests,
  // so it shows the payment time as well as the penalty and the days overdue.
  const hasBeenOverdue = code.endsWith('OVERDUE');
  return (
    <Touchable onPress={() => goTo('ParticularsScreen', { applyNo })} style={styles.card}>
      {applyType === 'DRIVER' && <Text style={styles.tag}>司机申请单</Text>}
      <View style={styles.row}>
        <Text style={styles.caption}>{isPaid ? '已还总额(元)' : '本月应还(元)'}</Text>
        <Text
          style={[styles.dueDate, isPaid && styles.paidDueDate]}
        >{`最后还款日：${formatDay(bill.repayDateEnd)}`}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.amount}>{bill.totalAmount}</Text>
        <Text style={[styles.state, { color: stateColors[code] }]}>{repayStatus?.text}</Text>
      </View>
      <LabelRows
        rowStyle={styles.labelRow}
        rows={[
          ['本金', bill.principalAmount],
          ['利息', bill.interestAmount],
          hasBeenOverdue && ['违约金', bill.defaultAmount],
        ]}
      />
      <LabelRows
        style={styles.details}
        rowStyle={styles.labelRow}
        rows={[
          ['保理申请时间', bill.applyTime],
          ['保理申请编号', applyNo],
          applyType !== 'LOGISTICS' && ['申请司机', `${bill.driverName ?? ''} ${bill.driverPhone ?? ''}`],
          ['申请金额', bill.applyAmount],
          ['申请期数', `${periodCount}期`],
          ['本月还款周期', `${bill.currentPeriod ?? ''}/${periodCount}`],
          isPaid && ['实际还款时间', bill.payTime],
          hasBeenOverdue && ['逾期天数(天)', bill.overdueDays],
        ]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px2dp(8), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(36),
    color: Colors.primary4,
    backgroundColor: Colors.primary1,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption: { fontSize: px2dp(26), color: Colors.text3 },
  dueDate: { fontSize: px2dp(24), color: Colors.warning4 },
  paidDueDate: { color: Colors.text3 },
  amount: { fontSize: px2dp(48), fontWeight: 'bold' },
  state: { fontSize: px2dp(28) },
  labelRow: { paddingVertical: px2dp(8) },
  details: { padding: px2dp(16), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
});
