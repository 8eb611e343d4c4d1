/*
 * Loads data on two levels. The screen first requests the monthly totals of the company, then
 * renders a collapsible card for each month, and every card requests the single repayments of its
 * own month. `DataPage` handles the result of the first request for the whole page, whereas
 * `Loaded` handles a month's details inside its card.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { lendivaApi } from '@/business/loan';
import { EmptyFinanceRecordList } from '@/business/loan/FinanceRecordList';
import { listFrom, Loaded, recordFrom, Text, useServerData } from '@/common';

import type { MonthlyRepayment } from './apiTypes';
import { CollapsibleCard } from './parts/CollapsibleCard';
import { DataPage, withFallbackMessage } from './parts/DataPage';

/** Lists what a company and its drivers have repaid, by month. */
export function RepaymentScreen({ route }: ScreenProps<'RepaymentScreen'>) {
  const { enterpriseId } = route.params;
  const result = useServerData(withFallbackMessage(recordFrom(lendivaApi.queryLendivaRepayRecordForMonth)), {
    enterpriseId,
  });
  // A missing list and an empty one are treated alike: both show the empty state and no cards.
  // `monthStr` is the React key, so a month may occur only once in the list.
  return (
    <DataPage result={result}>
      {(data) => (
        <ScrollView contentContainerStyle={styles.content}>
          {data.list?.length ? null : <EmptyFinanceRecordList />}
          {data.list?.map((month) => (
            <RepaymentListComponent key={month.monthStr} month={month} enterpriseId={enterpriseId} />
          ))}
        </ScrollView>
      )}
    </DataPage>
  );
}

function RepaymentListComponent({ month, enterpriseId }: { month: MonthlyRepayment; enterpriseId: string }) {
  const { monthStr } = month;
  // This hook is outside the collapsible content, so it runs for each listed month and does not
  // depend on whether the card is open.
  const result = useServerData(listFrom(lendivaApi.listAllLendivaRepayRecordDetail), { enterpriseId, monthStr });
  // The header uses only the totals that came with the month, so it does not wait for the details.
  // Repayments have no id, and one person can repay several times, hence the index as key.
  return (
    <CollapsibleCard
      header={
        <>
          <Text style={styles.month}>{monthStr}</Text>
          <Text style={styles.total}>
            {month.payedTotalAmount} <Text style={styles.smallText}>已还款</Text>
          </Text>
        </>
      }
    >
      <Loaded result={result}>
        {(repayments) =>
          repayments.map((repayment, index) => (
            <View key={index} style={styles.row}>
              <View style={styles.payer}>
                <Text>{`${repayment.repayUserName ?? ''} ${repayment.repayPhone ?? ''}`}</Text>
                <Text style={styles.smallText}>{repayment.repayTime}</Text>
              </View>
              <Text style={styles.amount}>{repayment.payedTotalAmount}</Text>
            </View>
          ))
        }
      </Loaded>
    </CollapsibleCard>
  );
}

/**
 * Text nested in another text inherits its style, so `smallText` has to reset the weight, or the
 * label inside the bold `total` would be bold too.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: px2dp(40) },
  month: { fontSize: px2dp(28), color: Colors.text4 },
  total: { fontSize: px2dp(44), fontWeight: 'bold' },
  smallText: { fontSize: px2dp(24), fontWeight: 'normal', color: Colors.text3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: px2dp(16),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  payer: { flex: 1, marginRight: px2dp(16) },
  amount: { fontSize: px2dp(30), fontWeight: 'bold' },
});
