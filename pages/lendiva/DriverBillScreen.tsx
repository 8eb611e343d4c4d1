/*
 * Loads the company's drivers and draws one collapsible card for each row, which in turn requests
 * that driver's loans. DriverList owns a record of card states keyed by driverCustId, and each
 * card both reads and writes its own entry. That is how the open state and the loaded loans
 * outlast a card that the list unmounts. Pressing a loan opens its page by applyNo.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { goTo, withoutErrorTip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { EmptyFinanceRecordList } from '@/business/loan/FinanceRecordList';
import {
  LabelRows,
  Loaded,
  QVListView,
  recordFrom,
  StatRow,
  Text,
  Touchable,
  useServerData,
  useServerDataWithoutToast,
} from '@/common';

import type { Driver, Loan } from './apiTypes';
import { CollapsibleCard } from './parts/CollapsibleCard';
import { DataPage, withFallbackMessage } from './parts/DataPage';
import { LoanPeriod } from './parts/DriverMonthlyBillCard';
import { useEnterpriseId } from './useEnterpriseId';

/**
 * The state of a card. The list unmounts cards that are far off screen. Without this state, they could be smaller when
 * they reappear, and the other cards would move.
 */
type CardState = { isOpen?: boolean; loans?: { list?: Loan[] } };

/** Lists a company's drivers who have applied for loans, and what they owe. */
export const DriverBillScreen = observer(function DriverBillScreen() {
  const enterpriseId = useEnterpriseId();
  const result = useServerData(withFallbackMessage(recordFrom(lendivaApi.queryLogisticsManageDriver)), enterpriseId);
  return (
    <DataPage result={result}>{({ list }) => <DriverList drivers={list ?? []} enterpriseId={enterpriseId} />}</DataPage>
  );
});

function DriverList({ drivers, enterpriseId }: { drivers: Driver[]; enterpriseId: string }) {
  // The object is deliberately changed in place and there is no setter: writing to it must not
  // render the list again. useState keeps the same object for as long as DriverList is mounted.
  // Entries are created when a row is first rendered, and the key must be unique per driver, or
  // two cards would share their open state and loans.
  const [cardStates] = useState<Record<string, CardState>>({});
  return (
    <QVListView
      dataSource={drivers}
      keyProps="driverCustId"
      renderHeader={() => <Text style={styles.note}>以下司机提交过Lendiva申请。</Text>}
      renderEmpty={() => <EmptyFinanceRecordList />}
      renderRow={(driver) => (
        <DirverListComponent
          driver={driver}
          enterpriseId={enterpriseId}
          cardState={(cardStates[driver.driverCustId] ??= {})}
        />
      )}
      noMoreText=""
    />
  );
}

/**
 * Only amounts above zero are shown as they are: 1500 stays 1500, while 0, a negative amount or a
 * missing one, which becomes NaN, gives the text.
 */
const formatDebt = (amount?: Amount) => (Number(amount) > 0 ? amount : '暂无待还');

/**
 * Wraps the request so that its error tip is left out as well; the hook in the card only deals
 * with its own toasts.
 */
const loadDriverLoans = (ids: { enterpriseId: string; driverCustId: string }) =>
  withoutErrorTip(() => lendivaApi.logisticsDriverManageBillList(ids));

/**
 * The cardState object belongs to DriverList and is shared by reference. The card must change its
 * fields rather than replace it, or the changes would be lost when the card unmounts.
 */
type DriverCardProps = { driver: Driver; enterpriseId: string; cardState: CardState };

// sic
function DirverListComponent({ driver, enterpriseId, cardState }: DriverCardProps) {
  const { driverCustId } = driver;
  // No toasts: cards load while the user scrolls, and an open card shows the failure itself.
  const result = useServerDataWithoutToast(recordFrom(loadDriverLoans), { enterpriseId, driverCustId });
  // The default applies only while data is undefined. On the first mount both values are
  // undefined; once the loans arrive, the next line stores them. After a later remount, the stored
  // loans stand in until the new result has data, so an open card can show its content straight
  // away.
  const { data = cardState.loans } = result;
  cardState.loans = data;
  // The toggle handler only records the new state for the next mount, since this assignment causes
  // no render. The data given to Loaded replaces the one in result, because result.data may still
  // be undefined when stored loans exist.
  return (
    <CollapsibleCard
      initiallyOpen={cardState.isOpen}
      onToggle={(isOpen) => (cardState.isOpen = isOpen)}
      header={<Text style={styles.name}>{`${driver.driverName ?? ''} ${driver.driverPhone ?? ''}`}</Text>}
      summary={
        <StatRow
          stats={[
            ['本月待还(元)', formatDebt(driver.currentMonthRemainRepayAmount)],
            ['全部待还(元)', formatDebt(driver.allRemainRepayAmount)],
          ]}
        />
      }
    >
      <Loaded result={{ ...result, data }}>
        {({ list = [] }) =>
          list.map((loan) => (
            <Touchable
              key={loan.applyNo}
              onPress={() => goTo('ParticularsScreen', { applyNo: loan.applyNo })}
              style={styles.loan}
            >
              <LabelRows
                rowStyle={styles.row}
                rows={[
                  ['申请时间', loan.applyTime],
                  [
                    '还款状态',
                    <Text key="state" style={loan.repayStatusName === '已还清' ? styles.paidText : styles.unpaidText}>
                      {loan.repayStatusName}
                    </Text>,
                  ],
                  ['申请本金(元)', loan.applyPrincipalAmount],
                  ['申请期数', `${loan.totalPeriod ?? ''}期`],
                  ['已还金额(元)', loan.totalPayedAmount],
                ]}
              />
              <LoanPeriod startTime={loan.startTime} endTime={loan.endTime} />
            </Touchable>
          ))
        }
      </Loaded>
    </CollapsibleCard>
  );
}

const styles = StyleSheet.create({
  note: { padding: px2dp(20), fontSize: px2dp(26), color: Colors.primary4, backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(32), fontWeight: 'bold' },
  loan: {
    marginTop: px2dp(20),
    paddingTop: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  row: { paddingVertical: px2dp(8) },
  paidText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.success4 },
  unpaidText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.warning4 },
});
