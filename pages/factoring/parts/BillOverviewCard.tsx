/*
 * Shows two tappable sections in one card, the current bill with three amounts and the next bill
 * with its total only. Both use the same header and open the same details page, which gets a title
 * and the month of the tapped bill. The card also renders before the overview has loaded: both
 * bills are then undefined, the sections can't be tapped, and `formatSum` is told that there is no
 * data yet.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { formatMonth, formatSum } from '@/business/loan';
import { StatRow, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { BillOverview } from '../apiTypes';

import { BillStateTag } from './BillStateTag';

/**
 * State and month are optional because a bill can be missing. The header is shown even then.
 */
type BillHeaderProps = { title: string; color: string; state?: string; month?: string };

/**
 * The month has `flex: 1` and is aligned to the right, so it takes up the free width and pushes
 * the arrow to the edge.
 */
const BillHeader = ({ title, color, state, month }: BillHeaderProps) => (
  <View style={styles.row}>
    <View style={[styles.bar, { backgroundColor: color }]} />
    <Text style={styles.title}>{title}</Text>
    <BillStateTag state={state} />
    <Text style={styles.month}>{formatMonth(month)}</Text>
    <Picture name="iconRightGray02" />
  </View>
);

/** Shows the repayments due in this period and in the next one. */
export function BillOverviewCard({ overview }: { overview?: BillOverview }) {
  // The empty object lets both bills be undefined while there is no overview, so the code below
  // needs only optional chaining.
  const { thisBill: currentBill, nextBill } = overview ?? {};
  // The first argument tells a missing overview from a loaded one that lacks this amount.
  const formatAmount = (amount?: Amount) => formatSum(overview !== undefined, amount);
  // Without a month, the page would show the bills for all months, so both bills below can only be tapped if they have
  // a month.
  const openMonth = (headTitle: string, month = '') => goTo('FactoringMonthlyBillDetails', { headTitle, month });
  // Each section is disabled by the month of its own bill, so one can be open to taps while the
  // other isn't.
  return (
    <View style={styles.card}>
      <Touchable disabled={!currentBill?.month} onPress={() => openMonth('本期账单', currentBill?.month)}>
        <BillHeader
          title="本期账单"
          color={Colors.primary4}
          state={currentBill?.repayStatus}
          month={currentBill?.month}
        />
        <StatRow
          labelsFirst
          stats={[
            ['总计应还(元)', formatAmount(currentBill?.totalAllAmount)],
            ['已还金额(元)', formatAmount(currentBill?.payedAllAmount)],
            ['违约金(元)', formatAmount(currentBill?.liquidatedDamages)],
          ]}
        />
      </Touchable>
      <Touchable disabled={!nextBill?.month} onPress={() => openMonth('下期账单', nextBill?.month)}>
        <BillHeader title="下期账单" color={Colors.warning4} state={nextBill?.repayStatus} month={nextBill?.month} />
        <View style={[styles.row, styles.sum]}>
          <Text style={styles.label}>总计待还(元)</Text>
          <Text style={styles.amount}>{formatAmount(nextBill?.totalAllAmount)}</Text>
        </View>
      </Touchable>
    </View>
  );
}

/**
 * `bar` has no colour of its own, because the header adds the one it was given. `sum` is combined
 * with `row` and moves the label and the amount to opposite edges.
 */
const styles = StyleSheet.create({
  card: {
    gap: px2dp(32),
    marginHorizontal: px2dp(24),
    marginTop: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  bar: { width: px2dp(8), height: px2dp(30), borderRadius: px2dp(4) },
  title: { fontSize: px2dp(32), fontWeight: 'bold' },
  month: { flex: 1, fontSize: px2dp(26), textAlign: 'right', color: Colors.text3 },
  sum: { marginTop: px2dp(16), justifyContent: 'space-between' },
  label: { fontSize: px2dp(28), color: Colors.text3 },
  amount: { fontSize: px2dp(36), fontWeight: 'bold' },
});
