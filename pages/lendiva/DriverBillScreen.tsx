import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { lendivaApi } from '@/business/loan';
import { NothingHere } from '@/business/loan/LoanList';
import { FigureStrip, LabelRows, Loaded, recorded, Text, Touchable, useServerData } from '@/common';

import { FoldCard } from './parts/FoldCard';
import { LoadedPage } from './parts/LoadedPage';
import { LoanSpan } from './parts/MonthBillCard';
import { useEnterpriseId } from './useEnterpriseId';

type Driver = {
  driverCustId: string;
  driverName?: string;
  driverPhone?: string;
  currentMonthRemainRepayAmount?: Amount;
  allRemainRepayAmount?: Amount;
};
type Loan = {
  applyNo: string;
  applyTime?: string;
  repayStatusName?: string;
  applyPrincipalAmount?: Amount;
  totalPeriod?: number;
  totalPayedAmount?: Amount;
  startTime?: string;
  endTime?: string;
};

/** The drivers of a company who have applied for loans, and what they owe. */
export const DriverBillScreen = observer(function DriverBillScreen() {
  const enterpriseId = useEnterpriseId();
  return (
    <LoadedPage
      load={() => recorded(lendivaApi.queryLogisticsManageDriver<{ list?: Driver[] } | null>(enterpriseId))}
      about={enterpriseId}
    >
      {(drivers) => (
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.note}>以下司机提交过Lendiva申请。</Text>
          {drivers.list?.length ? null : <NothingHere />}
          {drivers.list?.map((driver) => (
            <DirverListComponent key={driver.driverCustId} driver={driver} enterpriseId={enterpriseId} />
          ))}
        </ScrollView>
      )}
    </LoadedPage>
  );
});

const owed = (amount?: Amount) => (Number(amount) > 0 ? amount : '暂无待还');

// sic
function DirverListComponent({ driver, enterpriseId }: { driver: Driver; enterpriseId: string }) {
  const { driverCustId } = driver;
  const answer = useServerData(
    () => recorded(lendivaApi.logisticsDriverManageBillList<{ list?: Loan[] } | null>({ enterpriseId, driverCustId })),
    driverCustId,
  );
  return (
    <FoldCard
      head={<Text style={styles.name}>{`${driver.driverName ?? ''} ${driver.driverPhone ?? ''}`}</Text>}
      below={
        <FigureStrip
          figures={[
            ['本月待还(元)', owed(driver.currentMonthRemainRepayAmount)],
            ['全部待还(元)', owed(driver.allRemainRepayAmount)],
          ]}
        />
      }
    >
      <Loaded answer={answer}>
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
                    <Text key="state" style={loan.repayStatusName === '已还清' ? styles.paid : styles.open}>
                      {loan.repayStatusName}
                    </Text>,
                  ],
                  ['申请本金(元)', loan.applyPrincipalAmount],
                  ['申请期数', `${loan.totalPeriod ?? ''}期`],
                  ['已还金额(元)', loan.totalPayedAmount],
                ]}
              />
              <LoanSpan startTime={loan.startTime} endTime={loan.endTime} />
            </Touchable>
          ))
        }
      </Loaded>
    </FoldCard>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: px2dp(40) },
  note: { padding: px2dp(20), fontSize: px2dp(26), color: Colors.primary4, backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(32), fontWeight: 'bold' },
  loan: {
    marginTop: px2dp(20),
    paddingTop: px2dp(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  row: { paddingVertical: px2dp(8) },
  paid: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.success4 },
  open: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.warning4 },
});
