import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';

import { useLatest, useNativeEventEmitter } from '@/app/host';

import { useCashier } from '../context';

type Handed = { data: unknown; end: () => void };

/** Waits a moment, because the other app's event may arrive only after our app is in the foreground again. */
const moment = () => new Promise((resolve) => setTimeout(resolve, 1000));

/**
 * Handles payments that the payer completes in another app, such as WeChat. If that app has reported nothing when the
 * payer returns, a dialog warns them not to pay twice.
 */
export function useExternalPayment() {
  const { dialog, viewReset, onPaymentStage } = useCashier();
  const handed = useRef<Handed>(undefined);
  /** Whether the other app has reported that the payer has paid. */
  const hasPaid = useRef(false);

  function finish(isPaid: boolean) {
    const payment = handed.current;
    if (!payment) return;
    handed.current = undefined;
    payment.end();
    dialog.close();
    hasPaid.current = isPaid;
    if (isPaid) return viewReset('PaySuccess', { data: payment.data });
    void onPaymentStage('refused');
    void dialog.open({ title: '支付失败', message: '支付失败', cancelButtonText: '取消', showConfirmButton: false });
  }
  useNativeEventEmitter('PAY_RESULT', (result) => finish(result === 'success'));
  useNativeEventEmitter('WeChat_Resp', ({ type, errCode }) => {
    if (type === 'PayReq.Resp') finish(errCode === 0);
  });

  async function comeBack() {
    const payment = handed.current;
    if (!payment) return;
    await moment();
    if (handed.current !== payment) return;
    payment.end();
    const isDone = await dialog.open({
      title: '支付结果',
      message: '如已完成支付，请查看结果，不要重复支付',
      confirmButtonText: '查看结果',
      cancelButtonText: '继续支付',
    });
    if (isDone) viewReset('PaySuccess', { data: payment.data });
  }
  const latest = useLatest(comeBack);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void latest.current();
    });
    return () => subscription.remove();
  }, [latest]);

  /** Resolves when the payment has ended or the payer is back. */
  return (data: unknown, start: () => unknown) =>
    new Promise<void>((end) => {
      // The other app may report the payment late, when the payer has already tapped the pay button again.
      if (hasPaid.current) return end();
      handed.current = { data, end };
      Promise.resolve(start()).catch(() => finish(false));
    });
}
