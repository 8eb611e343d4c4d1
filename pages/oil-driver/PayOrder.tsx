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

import { canPay, type GoodsOrder, goodsStates } from './orders';

/** Lets the driver pay for a card top-up, and shows the result. */
export function PayOrder({ route }: ScreenProps<'PayOrder'>) {
  const { data: asked, allianceMemId } = route.params;
  const { orderNo } = asked;
  const answer = useServerData(() => api.order.orderDetail<GoodsOrder>({ orderNo }), orderNo);
  const [isUnderWay, setIsUnderWay] = useState(false);

  function refresh() {
    sendDeviceEvent('updateOrder', true);
    return answer.reload();
  }
  // The payment has been sent. Only the platform knows whether it has succeeded.
  useBusEvent('onWxPaySuccess', () => {
    setIsUnderWay(true);
    void refresh();
  });

  async function openCashier() {
    setIsUnderWay(false);
    const reply = await requireData(
      tradeGoodsApi.featchOrderConfirmPay<{ jumpData: object }>({ orderNo, allianceMemId }),
    );
    if (reply.success) return goTo('FactoringCashier', { payParam: reply.data.jumpData, subject: orderNo });
    tip(reply.msg);
    await refresh(); // the order may have been paid or cancelled elsewhere
  }
  const pay = () => payOnce(orderNo, '支付', openCashier);

  const done = { text: '完成', onClick: goBack };
  const form = (order: GoodsOrder) => {
    const { status = -1, amount, integral } = order;
    const due = `¥${_.calculatJD(amount)}`;
    if (status === 4) return <ResultPage picture="iconBigSuccessGreen" title="支付成功" text={due} buttons={[done]} />;
    if (isUnderWay && status === 0) {
      const again = { text: '刷新', onClick: refresh };
      const anew = { text: '支付未成功？', onClick: pay };
      const text = '银行正在处理，请勿重复支付';
      return (
        <ResultPage picture="iconWaitingYellowLight" title="支付确认中" text={text} buttons={[done, again, anew]} />
      );
    }
    return (
      <View style={styles.page}>
        <QVHeader title="支付订单" />
        <ScrollView contentContainerStyle={styles.content}>
          <DetailHeader state={goodsStates[status]?.text} amount={due} />
          <SectionCard>
            <LabelRows
              rows={[
                ['商品名称', asked.goodsName],
                ['油卡卡号', order.oilAccountNo],
                ['订单编号', orderNo],
                ['充值金额', `¥${asked.amountNeed}`],
                Number(integral) > 0 && ['金豆抵扣', `-¥${_.calculatJD(integral)}`],
              ]}
            />
          </SectionCard>
        </ScrollView>
        {canPay(order) && <BottomSubmitBar title={`确认支付 ${due}`} onSubmit={pay} />}
      </View>
    );
  };
  if (answer.data) return form(answer.data);
  return (
    <View style={styles.page}>
      <QVHeader title="支付订单" />
      <Loaded result={answer}>{() => null}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
});
