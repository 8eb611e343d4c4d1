/*
 * Shows one loan's payment for the current month, together with its remaining debt and its
 * position in the repayment plan. The figures come ready from `bill`; only the progress is derived
 * here, from the current and the total period. A tap on the card opens the loan's details by
 * `applyNo`, while the help button inside it has its own tap action. `LoanPeriod` is exported for
 * use outside this card too.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { formatDay } from '@/business/loan';
import { LabelRows, Text, Touchable } from '@/common';

import type { DriverMonthlyBill } from '../apiTypes';
import { calculateProgress } from '../bills';

import { AmountHelpButton } from './AmountHelpButton';
import { PeriodProgressBar } from './PeriodProgressBar';

/**
 * Tells the driver that the remaining amount is principal plus interest plus any penalty. The
 * number beside it is `totalRemainAmount` from the bill and is not added up here, so the text must
 * be kept in line with what the platform calculates.
 */
const remainingAmountHelp = '剩余应还金额=剩余应还本金+剩余应还利息+违约金（若有）';

/** Shows what a driver has to pay this month for one loan. */
export function DriverMonthlyBillCard({ bill }: { bill: DriverMonthlyBill }) {
  // `currentPeriodEndTime` is the day on which this month's payment is due, hence the local name.
  const { applyNo, currentPeriodEndTime: dueDate, currentMonthPeriod, totalPeriod } = bill;
  // The check is needed because dayjs reads undefined as the current time, so a bill without a due
  // date would show today. A due date of 5 March gives "03月05日".
  const dueDay = dueDate ? dayjs(dueDate).format('MM月DD日') : '';
  return (
    <Touchable
      onPress={() => goTo('ParticularsScreen', { fromScreen: 'awaitBill', applyNo, isPayFor: false })}
      style={styles.card}
    >
      <Text style={styles.caption}>{`${formatDay(dueDate)}应还(元)`}</Text>
      <Text style={styles.amount}>{bill.currentMonthAmount}</Text>
      <LabelRows
        style={styles.details}
        rows={[
          ['申请时间:', bill.applyTime],
          ['申请本金:', `￥${bill.applyPrincipalAmount ?? ''}`],
          [
            '剩余应还金额:',
            <View key="rest" style={styles.remainingRow}>
              <AmountHelpButton text={remainingAmountHelp} />
              <Text style={styles.remainingAmount}>{`￥${bill.totalRemainAmount ?? ''}`}</Text>
            </View>,
          ],
        ]}
      />
      <PeriodProgressBar
        height={2}
        progress={calculateProgress(currentMonthPeriod, totalPeriod)}
        starNodeLabel="1期"
        currNodeLabel={`${currentMonthPeriod ?? ''}期`}
        currNodeSubLabel={`${dueDay}应还￥${parseFormatNum(bill.currentMonthAmount)}`}
        endNodeLabel={`${totalPeriod ?? ''}期`}
      />
      <LoanPeriod startTime={bill.startTime} endTime={bill.endTime} />
    </Touchable>
  );
}

/** Shows when the repayment of a loan starts and ends. */
export const LoanPeriod = ({ startTime, endTime }: { startTime?: string; endTime?: string }) => (
  <View style={styles.period}>
    <Text style={styles.smallText}>{`起始时间:${formatDay(startTime)}`}</Text>
    <Text style={styles.smallText}>{`结束时间:${formatDay(endTime)}`}</Text>
  </View>
);

/**
 * `LoanPeriod` uses `period` and `smallText`, so a change to them shows wherever it is rendered.
 * `remainingRow` fills its row to put the help button at the left and the amount at the right.
 */
const styles = StyleSheet.create({
  card: { gap: px2dp(12), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  caption: { fontSize: px2dp(26), color: Colors.text3 },
  amount: { fontSize: px2dp(52), fontWeight: 'bold' },
  details: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  remainingRow: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  remainingAmount: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  period: { flexDirection: 'row', justifyContent: 'space-between' },
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
});
