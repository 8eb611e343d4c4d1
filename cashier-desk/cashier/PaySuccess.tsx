import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNewest } from '@/app/host';
import { px2dp } from '@/app/theme';

import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierLoading } from '../components/CashierLoading';
import { CashierResult } from '../components/CashierResult';
import { useCashier, type ViewProps } from '../context';
import { paths } from '../paths';
import { isProcessing, isUnheard } from '../request';

type PayState = { code?: string; name?: string };
/** Without a state: what the platform has said instead, if it has answered. */
type PayResult = PayState & { isUnknown?: boolean; isLost?: boolean };

/** After so many questions who waits may leave; the bank can take hours. */
const patience = 10;
/** So many questions are asked before a payment counts as unpaid: the platform may hear of it later than its payer. */
const grace = 5;

/** Asks the platform how the payment has ended, again and again until it knows. */
function usePayState(isJustSent: boolean) {
  const { request, requestParam } = useCashier();
  const { businessOrderNo } = requestParam;
  const [payResult, setPayResult] = useState<PayResult>();
  const [count, setCount] = useState(0);

  useEffect(() => {
    if (payResult && !isUnheard(payResult)) return;
    let isGone = false;
    const timer = setTimeout(async () => {
      const params = { businessOrderNo };
      const { success, data, isLost, code, msg } = await request.get<PayState>(paths.queryPayState, { params });
      if (isGone) return;
      setCount(count + 1);
      if (data) {
        const isOpen = isProcessing(data) || (isUnheard(data) && isJustSent && count < grace);
        setPayResult(isOpen ? undefined : data);
      } else if (!isLost || !payResult) {
        const hasNoAnswer = isLost || code === 401;
        setPayResult({ isUnknown: true, isLost: hasNoAnswer, name: success || hasNoAnswer ? undefined : msg });
      }
    }, 1000);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [request, businessOrderNo, isJustSent, payResult, count]);

  const askAgain = () => {
    setPayResult(undefined);
    setCount(0);
  };
  return { payResult, isLong: count >= (isJustSent ? patience : 1), askAgain };
}

/** What has become of a payment. The picture takes no side, for the name of the state may tell a failure. */
export function PaySuccess({ navigateParam }: ViewProps<'PaySuccess'>) {
  const { successCallback, requestParam, dialog, viewReset, changesSoFar } = useCashier();
  // Else the app looks for the end of an earlier payment.
  const isJustSent = changesSoFar() > 0;
  const { payResult, isLong, askAgain } = usePayState(isJustSent);
  const mayLeave = Boolean(payResult) || isLong;
  // A payment without a reply may never have arrived.
  const isUnpaid = Boolean(payResult && isUnheard(payResult) && requestParam.sign);
  const isOpen = isUnpaid || payResult?.isUnknown;
  /** Who has come back to an earlier payment, and reads that nothing was paid, need not be told again. */
  const leave = () => successCallback(navigateParam, !payResult || payResult.isLost || (isJustSent && isOpen));
  /** The platform may hear of a payment by another app later than its payer. */
  async function payAfterAll() {
    const message = '如已扣款，请等待银行处理。确认未扣款，继续支付？';
    if (await dialog.open({ title: '提示', message, confirmButtonText: '确认未扣款' })) viewReset('Cashier');
  }
  const close = useNewest(dialog.close);
  useEffect(() => {
    // The platform has heard of it, so there is nothing left to confirm.
    if (!isUnpaid) close.current();
  }, [isUnpaid, close]);
  const order = (
    <CashierButton label="查看订单" onPress={leave} style={[styles.order, styles.last]} labelStyle={styles.orderText} />
  );

  return (
    <View style={styles.page}>
      <CashierHeader title="支付结果" renderLeft={() => null} onLeftMenuPress={mayLeave ? leave : undefined} />
      {payResult ? null : <CashierLoading loadingLabel="支付处理中..." />}
      {!payResult && isLong ? order : null}
      {payResult && !isOpen ? (
        <CashierResult
          picture="cashierBill"
          tipsLabel={payResult.name}
          buttonLabel="查看订单"
          onPress={leave}
          buttonStyle={styles.order}
          buttonLabelStyle={styles.orderText}
        />
      ) : null}
      {isOpen ? (
        <>
          <CashierResult
            picture="cashierBill"
            tipsLabel={payResult?.name || '暂时查不到支付结果'}
            buttonLabel={isUnpaid ? '继续支付' : '重新查询'}
            onPress={isUnpaid ? payAfterAll : askAgain}
          />
          {order}
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF' },
  order: { backgroundColor: '#FFF', borderWidth: 1, borderColor: '#D5D5D5' },
  last: { alignSelf: 'center', width: px2dp(420), marginVertical: px2dp(32) },
  orderText: { color: '#707070' },
});
