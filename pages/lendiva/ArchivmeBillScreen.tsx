/*
 * Loads one overview record for the company and turns it into two debt amounts and a link to the
 * repayment records. DataPage receives the request result and hands the loaded record to the
 * render callback, where the amounts are checked before display. Navigation passes on the company
 * id together with a month or a total, so the pages opened from here depend on values worked out
 * in this callback.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { lendivaApi } from '@/business/loan';
import { recordFrom, Text, useServerData } from '@/common';

import { isOverdue } from './bills';
import { AmountSection } from './parts/AmountSection';
import { Card } from './parts/Card';
import { DataPage, withFallbackMessage } from './parts/DataPage';
import { useEnterpriseId } from './useEnterpriseId';

/**
 * Counts whole calendar months from the current one and carries over the year: on 15 December
 * 2024, 0 gives 2024-12 and 1 gives 2025-01.
 */
const formatMonthFromNow = (monthsAhead: number) =>
  dayjs().startOf('month').add(monthsAhead, 'month').format('YYYY-MM');

/** Shows what a company and its drivers owe on their loans, with a link to their repayments. */
export const ArchivmeBillScreen = observer(function ArchivmeBillScreen() {
  const enterpriseId = useEnterpriseId();
  const result = useServerData(
    withFallbackMessage(recordFrom(lendivaApi.queryLogisticsBillManageGenera)),
    enterpriseId,
  );
  // Both amounts open MonthBillScreen, and fromScreen tells the two cases apart. The first passes
  // the current month. The second passes the next month and also the total, which is replaced by a
  // text when it isn't above zero, so allBeRepayAmount isn't always numeric there.
  return (
    <DataPage result={result}>
      {(overview) => {
        const { currentMonthBeRepayAmount: monthAmount, allBeRepayAmount: totalAmount } = overview;
        // A missing or empty amount counts as 0, and text that isn't a number becomes NaN, which
        // also fails the comparison. So "120.50" is shown as an amount, while "0" or null makes
        // the card show the server's description in the smaller font.
        const hasAmountDue = Number(monthAmount || 0) > 0;
        return (
          <ScrollView>
            <Text style={styles.note}>
              * 账单管理包括：司机账单和物流公司的账单，司机若逾期未还，物流公司可进行还款操作
            </Text>
            <Card>
              <AmountSection
                title="本月待还(元)"
                isOverdue={isOverdue(overview.currentMonthHasOverdue)}
                amount={hasAmountDue ? monthAmount : overview.currentMonthDescription}
                hasSmallFont={!hasAmountDue}
                color={Number(monthAmount || 0) < 0 ? Colors.primary4 : Colors.text6}
                note="包括本月待还本金+利息+违约金（若有）"
                onPress={() =>
                  goTo('MonthBillScreen', { fromScreen: 'archivmeBill', enterpriseId, monthStr: formatMonthFromNow(0) })
                }
              />
              <AmountSection
                title="全部待还(元)"
                amount={totalAmount}
                note={Number(totalAmount || 0) < 0 ? '暂无待还金额' : '包括剩余待还本金+利息+违约金（若有）'}
                onPress={() =>
                  goTo('MonthBillScreen', {
                    fromScreen: 'allBill',
                    enterpriseId,
                    monthStr: formatMonthFromNow(1),
                    allBeRepayAmount: Number(totalAmount || 0) > 0 ? totalAmount : '暂无待还',
                  })
                }
              />
            </Card>
            <Card>
              <AmountSection
                title="还款记录"
                note="司机的还款记录及物流公司还款记录"
                onPress={() => goTo('RepaymentScreen', { enterpriseId })}
              />
            </Card>
          </ScrollView>
        );
      }}
    </DataPage>
  );
});

const styles = StyleSheet.create({
  note: {
    padding: px2dp(20),
    fontSize: px2dp(24),
    lineHeight: px2dp(36),
    color: Colors.danger4,
    backgroundColor: Colors.danger1,
  },
});
