/*
 * Loads an order by its number and shows one of three views: paid, waiting for confirmation, or
 * the order's details with a pay button. Paying goes through payOnce, which runs openCashier to
 * request the payment data and open the cashier page. When the payment has been sent, a bus event
 * switches to the waiting view and reloads the order. The platform's status, not the event,
 * decides when success is shown.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, tip, useBusEvent } from '@/app/navigation';
import { requireData } from '@/app/request';
import { payOnce } from '@/app/stores/payments';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { tradeGoodsApi } from '@/business/trade/tradeGoodsApi';
import { BottomSubmitBar, LabelRows, Loaded, QVHeader, ResultPage, SectionCard, useServerData } from '@/common';
import { DetailHeader } from '@/common/details/DetailHeader';

import { isPaid, isPayableInApp, isUnpaid, type TopUpOrder, topUpStates } from './orders';

/** Lets the driver pay for a card top-up, and shows the result. */
export function PayOrder({ route }: ScreenProps<'PayOrder'>) {
  // The summary from the previous page supplies only the number, the product name and the full
  // amount. Status, amount to pay and points come from the loaded order.
  const { data: orderSummary, allianceMemId } = route.params;
  const { orderNo } = orderSummary;
  const result = useServerData(api.order.orderDetail, { orderNo });
  // True from the moment a payment is sent until a new attempt starts. The platform doesn't know
  // this state, so it's lost when the page closes.
  const [isProcessing, setIsProcessing] = useState(false);

  // Also tells the order list to reload, so that it doesn't keep showing the old status.
  function refresh() {
    sendDeviceEvent('updateOrder', true);
    return result.reload();
  }
  // The payment has been sent. Only the platform knows whether it has succeeded.
  useBusEvent('onWxPaySuccess', () => {
    // Set before the reload, so that the pay button is already gone while the order still counts
    // as unpaid.
    setIsProcessing(true);
    void refresh();
  });

  async function openCashier() {
    setIsProcessing(false);
    const reply = await requireData(tradeGoodsApi.featchOrderConfirmPay({ orderNo, allianceMemId }));
    if (reply.success) return goTo('FactoringCashier', { payParam: reply.data.jumpData, subject: orderNo });
    tip(reply.msg);
    await refresh(); // the order may have been paid or cancelled elsewhere
  }
  // The order number is the key here and also the subject given to the cashier, so both refer to
  // the same payment.
  const pay = () => payOnce(orderNo, '支付', openCashier);

  const doneButton = { text: '完成', onClick: goBack };
  const renderOrder = (order: TopUpOrder) => {
    // If the order has no status, -1 is looked up instead, and the optional access below tolerates
    // a missing entry.
    const { status = -1, amount, integral } = order;
    const amountText = `¥${_.calculatJD(amount)}`;
    // This check comes first because isProcessing stays true after a successful payment. In the
    // other order, only the unpaid check would keep the waiting view away.
    if (isPaid(order))
      return <ResultPage picture="iconBigSuccessGreen" title="支付成功" text={amountText} buttons={[doneButton]} />;
    // An order that was cancelled meanwhile is no longer unpaid, so it falls through to the
    // details and shows its real state.
    if (isProcessing && isUnpaid(order)) {
      const refreshButton = { text: '刷新', onClick: refresh };
      const retryButton = { text: '支付未成功？', onClick: pay };
      const text = '银行正在处理，请勿重复支付';
      return (
        <ResultPage
          picture="iconWaitingYellowLight"
          title="支付确认中"
          text={text}
          buttons={[doneButton, refreshButton, retryButton]}
        />
      );
    }
    // The points row needs a number above 0. A missing value becomes NaN, the comparison is false,
    // and the row is left out.
    return (
      <View style={styles.page}>
        <QVHeader title="支付订单" />
        <ScrollView contentContainerStyle={styles.content}>
          <DetailHeader state={topUpStates[status]?.text} amount={amountText} />
          <SectionCard>
            <LabelRows
              rows={[
                ['商品名称', orderSummary.goodsName],
                ['油卡卡号', order.oilAccountNo],
                ['订单编号', orderNo],
                ['充值金额', `¥${orderSummary.amountNeed}`],
                Number(integral) > 0 && ['金豆抵扣', `-¥${_.calculatJD(integral)}`],
              ]}
            />
          </SectionCard>
        </ScrollView>
        {isPayableInApp(order) && <BottomSubmitBar title={`确认支付 ${amountText}`} onSubmit={pay} />}
      </View>
    );
  };
  // Loaded is used only while there is no order. The result views fill the whole page and must not
  // appear under this header.
  if (result.data) return renderOrder(result.data);
  return (
    <View style={styles.page}>
      <QVHeader title="支付订单" />
      <Loaded result={result}>{() => null}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
});
