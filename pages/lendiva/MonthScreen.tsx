import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, tip, useBusEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { store } from '@/app/stores';
import { payOnce } from '@/app/stores/payments';
import { Colors } from '@/app/theme';
import { lendivaDriverApi } from '@/business/loan';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { BottomSubmitBar, type ListHandle, Notice, useRequestTracker, withProgress } from '@/common';

import type { DriverMonthlyBill } from './apiTypes';
import { loadDriverBill } from './bills';
import { DriverMonthlyBillCard } from './parts/DriverMonthlyBillCard';
import { useEnterpriseId } from './useEnterpriseId';

type BillListReply = { data?: { list?: DriverMonthlyBill[] } };

/** Identifies a payment for the driver's bills: the driver, the company, the month and the amount. */
const createPaymentKey = (amount: string, enterpriseId: string) =>
  [store.userStore.userBaseInfo.userId, enterpriseId, dayjs().format('YYYY-MM'), amount].join(' ');

/** Lists a driver's bills for this month, which can only be paid all at once. */
export const MonthScreen = observer(function MonthScreen({ route }: ScreenProps<'MonthScreen'>) {
  const enterpriseId = useEnterpriseId();
  const listRef = useRef<ListHandle>(null);
  const requestTracker = useRequestTracker();
  const [canPayAmount, setCanPayAmount] = useState(route.params.canPayAmount);
  const [bills, setBills] = useState<readonly DriverMonthlyBill[]>();
  const bannerText = bills?.[0]?.description;
  const paymentKey = createPaymentKey(String(canPayAmount), enterpriseId);

  async function openCashier() {
    const reply = await withProgress('loading', () =>
      requireData(lendivaDriverApi.atOnceRepayJumpToPay({ enterpriseId })),
    );
    if (reply.success)
      goTo('FactoringCashier', { payParam: reply.data.jumpData, routerForm: 'MonthScreen', subject: paymentKey });
    else tip(reply.msg);
  }

  // The event only says that a payment has ended. The platform knows how much is still owed.
  useBusEvent('onWxPaySuccess', async () => {
    setCanPayAmount(undefined);
    listRef.current?._init();
    const billReply = await requestTracker.getLatest('bill', loadDriverBill(enterpriseId));
    if (billReply?.success) setCanPayAmount(billReply.data?.canPayAmount);
  });

  const pay = () => payOnce(paymentKey, '还款', openCashier);
  return (
    <View style={styles.page}>
      {bannerText ? <Notice text={bannerText} /> : null}
      <FinanceRecordList
        ref={listRef}
        {...lists.lendiva.queryDriverCurrentBeRepayBillList}
        params={{ enterpriseId }}
        onDataReached={(reply: BillListReply) => setBills(reply.data?.list ?? [])}
        onLoadEnd={(reply) => reply && setBills((previous) => previous ?? [])}
      >
        {(bill) => <DriverMonthlyBillCard bill={bill} />}
      </FinanceRecordList>
      {/* The driver must see the bills before paying them. But if the platform refuses to return the bills, `bills`
          is an empty array, and the driver can still pay. */}
      {bills && Number(canPayAmount) > 0 && <BottomSubmitBar title={`立即还款(${canPayAmount}元)`} onSubmit={pay} />}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
