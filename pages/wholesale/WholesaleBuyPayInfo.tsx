/*
 * Tells the user where to transfer the money for an order and lets them ask whether it has
 * arrived. The transfer details come with the route, while the order's state is loaded here, so an
 * order that was paid or cancelled in the meantime no longer shows an account. The check button
 * asks the platform again and leaves for the order records once the order is no longer unpaid.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { DetailHeader, LabelRows, QVEmpty, Text, useServerData } from '@/common';

import { ActionBar } from './parts/ActionBar';
import { reloadOrderLists } from './payment';
import { formatYuanWithCommas, isPaid, unpaidCode } from './sales';

/**
 * Shows the account to which the money for an order must be transferred. Only the platform knows whether it has
 * arrived.
 */
export function WholesaleBuyPayInfo({ route }: ScreenProps<'WholesaleBuyPayInfo'>) {
  const { resultData: transfer, tradeTransactionNo, id } = route.params;
  // Both values are needed for a transfer. If either is missing, the page shows no account card
  // and points to the text message instead.
  const { amount, payeeAccount } = transfer;
  // Until the order is loaded, and also if loading fails, `state` is undefined. The page then
  // counts as unpaid and shows the details from the route.
  const { state } = useServerData(api.wholesale.saleDetail, id).data ?? {};
  /** Whether the order has already been paid or cancelled, in which case nobody should transfer money for it. */
  const isPaidOrCancelled = state && state.code !== unpaidCode;

  // The order may have changed while this page was open, so the lists reload when it closes.
  useEffect(() => () => reloadOrderLists(), []);

  // Passes on just the transaction number, not the account details held here.
  const openSendPage = () => goTo('WholesaleSendPayInfo', { tradeTransactionNo });
  // Requests the order anew, because the state loaded when the page opened may be older than the
  // transfer.
  async function checkTransferArrival() {
    const reply = await requireData(api.wholesale.saleDetail(id));
    if (!reply.success) return tip(reply.msg);
    const { state } = reply.data;
    // A missing state is treated like an unpaid one, so the user stays on the page and is told
    // that no money has arrived yet.
    if (!state || state.code === unpaidCode) return tip('暂未收到款项，到账后订单状态会自动更新');
    // Leaving the unpaid state does not have to mean payment. For a state that is not paid, the
    // message is built from its name: a state called 已取消 gives 订单已取消. Both cases continue to the
    // order records.
    tip(isPaid(state.code) ? '款项已到账' : `订单${state.name}`);
    goTo('BuyOilRecord');
  }
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {isPaidOrCancelled ? (
          <View style={styles.card}>
            <DetailHeader state={state.name} />
            <LabelRows rows={[['订单编号', transfer.businessOrderNo]]} />
          </View>
        ) : amount && payeeAccount ? (
          <>
            <View style={styles.card}>
              <DetailHeader amount={formatYuanWithCommas(amount)} caption="请通过银行转账支付以下金额" />
              <LabelRows
                rows={[
                  ['收款户名', transfer.payeeName],
                  ['收款账号', payeeAccount],
                  ['开户行', transfer.payeeBank],
                  ['转账附言', transfer.remark],
                  ['订单编号', transfer.businessOrderNo],
                  ['交易流水号', tradeTransactionNo],
                  ['有效期至', transfer.expireTime],
                ]}
              />
            </View>
            <Text style={styles.hint}>请使用合同中登记的对公账户转账，金额须与上方一致。长按账号可复制。</Text>
          </>
        ) : (
          <QVEmpty emptyImg="empty07" desc="点击“发送至手机”，通过短信获取转账金额和收款账号" />
        )}
      </ScrollView>
      <ActionBar
        actions={[
          ...(isPaidOrCancelled ? [] : [{ text: '发送至手机', isSecondary: true, onClick: openSendPage }]),
          { text: '查询到账结果', onClick: checkTransferArrival },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: {
    paddingHorizontal: px2dp(28),
    paddingBottom: px2dp(20),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  hint: { paddingHorizontal: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
});
