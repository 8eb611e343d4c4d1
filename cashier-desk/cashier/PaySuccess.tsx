import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLatest } from '@/app/host';
import { px2dp } from '@/app/theme';
import { requiresLogin } from '@/app/utils/isPlatformReply';

import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierLoading } from '../components/CashierLoading';
import { CashierResult } from '../components/CashierResult';
import { type CashierViewProps, useCashier } from '../context';
import { paths } from '../paths';

type PayState = { code?: string; name?: string };
/** Whether the bank is still processing the payment, which means that the result is not known yet. */
const isProcessing = ({ code }: PayState) => code === 'BANK_PROCESSING';
/** Whether nothing has been paid, as far as the platform knows. */
const hasNoPayment = ({ code }: PayState) => code === 'WAIT_PAY';
/**
 * Whether the bank has refused the payment. There is no known code for this, so the name is checked. A failed refund
 * does not count.
 */
const hasFailed = ({ name = '' }: PayState) => name.includes('失败') && !name.includes('退款');

/**
 * "unpaid": the platform reports that the payment has failed, or that nothing has been paid; "unknown": the app could
 * not load the state of the payment.
 */
type PayResult = { state: 'polling' | 'ended' | 'unpaid' | 'unknown'; name?: string; stage?: 'ended' | 'failed' };

/** After this many polls, the user may leave while the payment is still open: the bank can take hours. */
const minPollsToLeave = 10;
/** The number of polls before a payment counts as unpaid: at first, the platform may not know about a new payment. */
const minPollsForUnpaid = 5;

/** Polls the platform for the result of the payment until the platform knows it. */
function usePayState(isNewPayment: boolean, isPaidLater?: boolean) {
  const { request, requestParam, onPaymentStage } = useCashier();
  const onPaymentStageRef = useLatest(onPaymentStage);
  const { businessOrderNo } = requestParam;
  const [{ pollCount, state, name }, setResult] = useState<PayResult & { pollCount: number }>({
    pollCount: 0,
    state: 'polling',
  });

  useEffect(() => {
    if (state === 'ended' || state === 'unknown') return;
    let isCancelled = false;
    async function pollState(): Promise<PayResult> {
      const params = { businessOrderNo };
      const reply = await request.get<PayState>(paths.queryPayState, { params });
      const { data } = reply;
      if (!data) {
        if (reply.isLost && state === 'unpaid') return { state, name };
        return {
          state: 'unknown',
          name: reply.success || reply.isLost || requiresLogin(reply) ? undefined : reply.msg,
        };
      }
      // Until the platform learns of a new attempt, it may still report the failure of the previous one.
      const isUnpaid = !isPaidLater && (hasNoPayment(data) || hasFailed(data));
      if (isProcessing(data) || (isUnpaid && isNewPayment && pollCount < minPollsForUnpaid))
        return { state: 'polling' };
      if (!isUnpaid) return { state: 'ended', name: data.name, stage: isPaidLater ? undefined : 'ended' };
      return { state: 'unpaid', name: data.name, stage: hasNoPayment(data) ? undefined : 'failed' };
    }
    const timer = setTimeout(async () => {
      const { stage, ...result } = await pollState();
      if (isCancelled) return;
      setResult({ ...result, pollCount: pollCount + 1 });
      // Don't call `onPaymentStage` before the result is shown: "ended" and "failed" mean that the payer has read it.
      if (stage) void onPaymentStageRef.current(stage);
    }, 1000);
    return () => {
      isCancelled = true;
      clearTimeout(timer);
    };
  }, [request, businessOrderNo, isNewPayment, isPaidLater, onPaymentStageRef, pollCount, state, name]);

  return {
    state,
    name,
    canStopWaiting: pollCount >= (isNewPayment ? minPollsToLeave : 1),
    checkAgain: () => setResult({ pollCount: 0, state: 'polling' }),
  };
}

/** The result of a payment. The picture is neutral, because the state that the platform reports may be a failure. */
export function PaySuccess({ navigateParam }: CashierViewProps<'PaySuccess'>) {
  const { successCallback, dialog, viewGoBack, viewReset, getChangeCount } = useCashier();
  // If nothing was sent from this payment page, the app is looking up the result of an earlier payment.
  const isNewPayment = getChangeCount() > 0;
  const { state, name, canStopWaiting, checkAgain } = usePayState(isNewPayment, navigateParam?.isPaidLater);
  const canLeave = state !== 'polling' || canStopWaiting;
  // A payment without a reply may never have arrived. If the order is unpaid, let the user pay again.
  const isUnpaid = state === 'unpaid';
  /**
   * Leaves the view. If the payment was sent before the payment page was opened, and the order is still unpaid, this
   * counts as going back without paying.
   */
  const leave = () => (isUnpaid && !isNewPayment ? viewGoBack() : successCallback(navigateParam?.data));
  /**
   * Returns to the payment methods after the payer has confirmed that they have not been charged. The platform may not
   * know yet about a payment in another app, such as WeChat.
   */
  async function confirmAndReopenCashier() {
    const message = '请先核实是否已扣款：已扣款请等待银行处理，未扣款可重新支付';
    if (await dialog.open({ title: '提示', message, confirmButtonText: '确认未扣款' })) viewReset('Cashier');
  }
  const closeDialogRef = useLatest(dialog.close);
  useEffect(() => {
    // The platform has learned of the payment, so there is nothing left to confirm.
    if (!isUnpaid) closeDialogRef.current();
  }, [isUnpaid, closeDialogRef]);

  return (
    <View style={styles.page}>
      <CashierHeader title="支付结果" renderLeft={() => null} onLeftMenuPress={canLeave ? leave : undefined} />
      {state === 'polling' ? <CashierLoading loadingLabel="支付处理中..." /> : null}
      {state === 'ended' ? (
        <CashierResult
          picture="cashierBill"
          tipsLabel={name}
          buttonLabel="查看订单"
          onPress={leave}
          buttonStyle={styles.orderButton}
          buttonLabelStyle={styles.orderButtonText}
        />
      ) : null}
      {isUnpaid || state === 'unknown' ? (
        <CashierResult
          picture="cashierBill"
          tipsLabel={name || '暂时查不到支付结果'}
          buttonLabel={isUnpaid ? '继续支付' : '重新查询'}
          onPress={isUnpaid ? confirmAndReopenCashier : checkAgain}
        />
      ) : null}
      {canLeave && state !== 'ended' ? (
        <CashierButton
          label="查看订单"
          onPress={leave}
          style={[styles.orderButton, styles.lastButton]}
          labelStyle={styles.orderButtonText}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFF' },
  orderButton: { backgroundColor: '#FFF', borderWidth: 1, borderColor: '#D5D5D5' },
  lastButton: { alignSelf: 'center', width: px2dp(420), marginVertical: px2dp(32) },
  orderButtonText: { color: '#707070' },
});
