import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';

import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierLoading } from '../components/CashierLoading';
import { CashierResult } from '../components/CashierResult';
import { useCashier, type ViewProps } from '../context';
import { paths } from '../paths';
import { isProcessing } from '../request';

type PayState = { code?: string; name?: string };

/** After so many questions who waits may leave; the bank can take hours. */
const patience = 10;

/** Asks the platform how the payment has ended, again and again while the bank is at work. */
function usePayState() {
  const { request, requestParam } = useCashier();
  const { businessOrderNo } = requestParam;
  const [payResult, setPayResult] = useState<PayState & { isUnknown?: boolean }>();
  const [count, setCount] = useState(0);

  useEffect(() => {
    if (payResult) return;
    let isGone = false;
    const timer = setTimeout(async () => {
      const params = { businessOrderNo };
      const { success, data, isLost, code, msg } = await request.get<PayState>(paths.queryPayState, { params });
      if (isGone) return;
      if (data && isProcessing(data)) setCount(count + 1);
      else if (data) setPayResult(data);
      else setPayResult({ isUnknown: true, name: success || isLost || code === 401 ? undefined : msg });
    }, 1000);
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [request, businessOrderNo, payResult, count]);

  const askAgain = () => {
    setPayResult(undefined);
    setCount(0);
  };
  return { payResult, isLong: count >= patience, askAgain };
}

/** What has become of a payment. The picture takes no side, for the name of the state may tell a failure. */
export function PaySuccess({ navigateParam }: ViewProps<'PaySuccess'>) {
  const { successCallback, requestParam, dialog, viewReset } = useCashier();
  const { payResult, isLong, askAgain } = usePayState();
  const leave = () => successCallback(navigateParam);
  const mayLeave = Boolean(payResult) || isLong;
  // A payment without a reply may never have arrived.
  const isUnpaid = payResult?.code === 'WAIT_PAY' && Boolean(requestParam.sign);
  const isOpen = isUnpaid || payResult?.isUnknown;
  /** The platform may hear of a payment by another app later than its payer. */
  async function payAfterAll() {
    const message = '如已扣款，请等待银行处理。确认未扣款，继续支付？';
    if (await dialog.open({ title: '提示', message, confirmButtonText: '确认未扣款' })) viewReset('Cashier');
  }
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
