/*
 * Draws one card for each record of the paid-bill query and opens the loan's detail page when a
 * card is pressed. The enterprise id from the hook is the query's only parameter.
 * `FinanceRecordList` passes every record to the render function, which splits off `applyNo` for
 * navigation and takes the displayed amount, dates and periods from the rest. The screen holds no
 * state of its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { LabelRows, Text, Touchable } from '@/common';

import { AmountHelpButton } from './parts/AmountHelpButton';
import { LoanPeriod } from './parts/DriverMonthlyBillCard';
import { useEnterpriseId } from './useEnterpriseId';

/** Lists the loans that a driver has repaid. */
export const PaidupBillScreen = observer(function PaidupBillScreen() {
  const enterpriseId = useEnterpriseId();
  // The `?? ''` fallbacks keep the words "undefined" and "null" out of the template strings. A
  // `totalPeriod` of 12 gives "12期", while a missing one leaves just "期".
  return (
    <View style={styles.page}>
      <FinanceRecordList {...lists.lendiva.queryDriverPayedBillList} params={{ enterpriseId }}>
        {({ applyNo, ...loan }) => (
          <Touchable
            onPress={() => goTo('ParticularsScreen', { fromScreen: 'paiupBill', applyNo, isPayFor: true })}
            style={styles.card}
          >
            <View style={styles.header}>
              <Text style={styles.caption}>已还金额(元)</Text>
              <AmountHelpButton text="已还金额（元）=已还本金+已还利息+已还违约金（若有）" />
              <Text style={styles.tag}>已还清</Text>
            </View>
            <Text style={styles.amount}>{loan.totalPayedAmount}</Text>
            <LabelRows
              rows={[
                ['申请时间', loan.applyTime],
                ['申请期数', `${loan.totalPeriod ?? ''}期`],
                ['申请本金', `￥${loan.applyPrincipalAmount ?? ''}`],
              ]}
            />
            <LoanPeriod startTime={loan.startTime} endTime={loan.endTime} />
          </Touchable>
        )}
      </FinanceRecordList>
    </View>
  );
});

/**
 * In `tag`, the automatic left margin takes up the free width of the header row. This pushes the
 * tag to the right edge while the caption and the help button stay on the left.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { gap: px2dp(8), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  caption: { fontSize: px2dp(26), color: Colors.text3 },
  tag: {
    marginLeft: 'auto',
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(8),
    fontSize: px2dp(24),
    lineHeight: px2dp(40),
    color: Colors.success4,
    backgroundColor: Colors.success1,
  },
  amount: { fontSize: px2dp(52), fontWeight: 'bold' },
});
