import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { useLatest, useNativeEventEmitter } from '@/app/host';

import { useCashier } from '../context';

type ExternalPayment = { data: unknown; resolvePromise: () => void };

/** Waits a moment, because the other app's event may arrive only after our app is in the foreground again. */
const waitForLateEvent = () => new Promise((resolve) => setTimeout(resolve, 1000));

/**
 * Handles payments that the payer completes in another app, such as WeChat. If that app has reported nothing when the
 * payer returns, a dialog warns them not to pay twice.
 */
export function useExternalPayment() {
  const { dialog, viewReset, onPaymentStage } = useCashier();
  const paymentRef = useRef<ExternalPayment>(undefined);
  /** Whether the other app has reported that the payer has paid. */
  const hasPaidRef = useRef(false);

  function finish(isPaid: boolean) {
    const payment = paymentRef.current;
    if (!payment) return;
    paymentRef.current = undefined;
    payment.resolvePromise();
    dialog.close();
    hasPaidRef.current = isPaid;
    if (isPaid) return viewReset('PaySuccess', { data: payment.data });
    void onPaymentStage('refused');
    void dialog.open({ title: '支付失败', message: '支付失败', cancelButtonText: '取消', showConfirmButton: false });
  }
  useNativeEventEmitter('PAY_RESULT', (result) => finish(result === 'success'));
  useNativeEventEmitter('WeChat_Resp', ({ type, errCode }) => {
    if (type === 'PayReq.Resp') finish(errCode === 0);
  });

  async function handleReturn() {
    const payment = paymentRef.current;
    if (!payment) return;
    await waitForLateEvent();
    if (paymentRef.current !== payment) return;
    payment.resolvePromise();
    const wantsResult = await dialog.open({
      title: '支付结果',
      message: '如已完成支付，请查看结果，不要重复支付',
      confirmButtonText: '查看结果',
      cancelButtonText: '继续支付',
    });
    if (wantsResult) viewReset('PaySuccess', { data: payment.data });
  }
  const handleReturnRef = useLatest(handleReturn);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void handleReturnRef.current();
    });
    return () => subscription.remove();
  }, [handleReturnRef]);

  /** Resolves when the payment has ended or the payer is back. */
  return (data: unknown, start: () => unknown) =>
    new Promise<void>((resolve) => {
      // The other app may report the payment late, when the payer has already tapped the pay button again.
      if (hasPaidRef.current) return resolve();
      paymentRef.current = { data, resolvePromise: resolve };
      Promise.resolve(start()).catch(() => finish(false));
    });
}
