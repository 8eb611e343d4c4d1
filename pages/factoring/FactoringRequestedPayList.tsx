/*
 * Shows the payment orders that match the chosen filters and lets the user pay, cancel or revoke
 * one. The values from `useInsuranceFilters` go into the list's request, and the buttons of a card
 * lead either to `startOrderPayment` or, after a confirmation, to `withdrawOrder`. The actions
 * don't change rows themselves: the list loads again when one of two bus events arrives.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { closeAndGoTo, showMessageBox, tip, useBusEvent } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { type ListHandle, QVHeader } from '@/common';

import { PayOrderCard } from './parts/PayOrderCard';
import { excludedStatesParam } from './payOrders';
import { notifyOrdersChanged, startOrderPayment } from './startPremiumPayment';
import { useInsuranceFilters } from './useInsuranceFilters';

/**
 * Both take the number of a payment order and return the same kind of reply, which is why
 * `withdrawOrder` can handle either.
 */
const { queryCancelPay, cancelApplyPay } = api.logisticsInsuranceApi;

/** Lists the company's payment orders: unpaid, in review or paid. */
export const FactoringRequestedPayList = observer(function FactoringRequestedPayList() {
  // Without the fallback, `String` would turn a missing id into the text "undefined" and send that
  // as the company.
  const enterpriseId = String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
  const listRef = useRef<ListHandle>(null);
  const { params, filterBar } = useInsuranceFilters(enterpriseId);
  // Does nothing while the list isn't mounted, because the ref is null then.
  const reload = () => listRef.current?._init();
  useBusEvent('refreshFactoringRequestedPayList', reload);
  // A payment changes the state of its order.
  useBusEvent('onWxPaySuccess', reload);

  // Receives the request as a function, so nothing is sent until the user has confirmed. A failure
  // shows the reason and leaves the list alone, while a success is announced with
  // `notifyOrdersChanged`.
  async function withdrawOrder(sendRequest: () => Promise<ServerReply>) {
    const reply = await sendRequest();
    if (!reply.success) tip(reply.msg || '未知错误');
    else notifyOrdersChanged();
  }
  const confirmWithdrawal = (text: string, sendRequest: () => Promise<ServerReply>) =>
    showMessageBox({ title: '温馨提示', text, okText: '是', okFn: () => withdrawOrder(sendRequest), cancelText: '否' });

  return (
    <View style={styles.page}>
      <QVHeader title="已申请列表" onLeftMenuPress={() => closeAndGoTo('FactoringWaitPayList')} />
      {filterBar}
      <FinanceRecordList
        ref={listRef}
        {...lists.factoring.queryPaymentApplyNos}
        params={{ enterpriseId, ...params, filterApplyStates: excludedStatesParam }}
      >
        {(order) => (
          <PayOrderCard
            order={order}
            onPay={() => startOrderPayment(order.payOrderNo)}
            onCancel={() => confirmWithdrawal('您要取消申请吗？', () => queryCancelPay(order.payOrderNo))}
            onRevoke={() => confirmWithdrawal('您要撤销申请吗？', () => cancelApplyPay(order.payOrderNo))}
          />
        )}
      </FinanceRecordList>
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
