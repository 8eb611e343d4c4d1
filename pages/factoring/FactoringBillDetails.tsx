/*
 * Shows the repayment periods of one bill as cards that can be expanded. The status in the route
 * selects the list's source, and the bill ID limits it to that bill. For each period,
 * `describeBillPeriod` supplies the texts and detail rows, so the card itself only arranges them
 * and remembers whether it is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatDay } from '@/business/loan';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { LabelRows, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type BillPeriod, describeBillPeriod, periodListSourceFor } from './bills';
import { BillStateTag } from './parts/BillStateTag';

/** Lists the repayment periods of one bill. */
export const FactoringBillDetails = ({ route }: ScreenProps<'FactoringBillDetails'>) => (
  <View style={styles.page}>
    <FinanceRecordList
      {...periodListSourceFor(route.params.status)}
      params={{ billId: route.params.billId ?? '', allStateFlag: 'ALL' }}
      emptyImg="empty03"
    >
      {(period) => <BillPeriodCard period={period} />}
    </FinanceRecordList>
  </View>
);

/**
 * The card shows the application day, the title with its state, the amount and a date. The
 * remaining rows appear on request.
 */
function BillPeriodCard({ period }: { period: BillPeriod }) {
  // Each card has its own state, so opening one leaves the others as they are. The button gives
  // way to the rows, so an open card can't be closed again. The state is lost when the card
  // unmounts.
  const [isExpanded, setIsExpanded] = useState(false);
  // `rows` is computed even while the card is closed, but rendered only after expansion.
  const { title, amount, dateText, rows } = describeBillPeriod(period);
  return (
    <View style={styles.card}>
      <Text style={styles.smallText}>{`申请时间 ${formatDay(period.applyTime)}`}</Text>
      <View style={styles.row}>
        <Text style={styles.title}>{title}</Text>
        <BillStateTag state={period.repayStatus?.code} style={styles.state} />
      </View>
      <Text style={styles.amount}>{amount}</Text>
      <Text style={styles.smallText}>{dateText}</Text>
      {isExpanded ? (
        <LabelRows rowStyle={styles.labelRow} rows={rows} />
      ) : (
        <Touchable accessibilityRole="button" onPress={() => setIsExpanded(true)} style={styles.moreButton}>
          <Text style={styles.smallText}>详情</Text>
          <Picture name="iconBottom" />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The tag's negative right margin of 24 cancels the card's padding of 24, so the tag reaches the
 * card's edge, where its corners are square. The amount's minimum height keeps its line from
 * collapsing if the text is empty.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { gap: px2dp(12), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(28), color: Colors.text4 },
  state: { marginRight: -px2dp(24), borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  amount: { minHeight: px2dp(60), fontSize: px2dp(48), fontWeight: 'bold' },
  smallText: { fontSize: px2dp(24), color: Colors.text3 },
  labelRow: { paddingVertical: px2dp(8) },
  moreButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
    padding: px2dp(12),
  },
});
