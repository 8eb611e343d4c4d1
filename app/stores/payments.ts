import { goTo, type RouteParams, showMessageBox } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';

type CashierParams = RouteParams['FactoringCashier'];

/** Something that the user has paid for, or may have paid for. */
type Payment = {
  /** The payment's key (see `payOnce`). Phones have stored it under this name. */
  subject: string;
  time: number;
  /** The params of the payment page for this payment. Removed after the payer has seen the result. */
  cashier?: CashierParams;
};

const weekMs = 7 * 24 * 3_600_000;
/**
 * Returns the part of a payment's key that stays the same. For a driver's bill, this is the driver and the company:
 * "U1 E1 2026-12 300" becomes "U1 E1".
 */
const purposeOf = (paymentKey: string) => paymentKey.split(' ', 2).join(' ');

/** Returns the user's payments, newest last. The phone keeps them even after the user logs out. */
const getPayments = () =>
  new Map(
    (SyncStorage.getItem<Payment[]>(cache.PAYMENTS) ?? [])
      .filter(({ time }) => Date.now() - time < weekMs)
      .map((payment) => [purposeOf(payment.subject), payment]),
  );

function storePayment(purpose: string, payment?: Payment) {
  const payments = getPayments();
  payments.delete(purpose);
  if (payment) payments.set(purpose, payment);
  return AsyncStorage.setItem(cache.PAYMENTS, [...payments.values()]);
}

/** Keeps track of a payment while its payment page is open. */
export function trackPayment(cashier: CashierParams) {
  const { payParam, subject: paymentKey = payParam?.businessOrderNo ?? '' } = cashier;
  const purpose = purposeOf(paymentKey);
  /**
   * The deposit for a cargo source can't be paid anywhere else. So whenever the app starts, it opens this page again,
   * until the payer cancels the payment.
   */
  const isDeposit = cashier.routerForm === 'DriverSourceMain';
  /** Whether the app itself opened this page, to show the result of an earlier payment. */
  const isReopened = cashier.initialViewName === 'PaySuccess';
  const earlierPayment = getPayments().get(purpose);
  /**
   * The record to store until the user pays on this page, or cancels the payment. The record of a deposit keeps its
   * original time, so that it still expires after a week.
   */
  const initialRecord = isDeposit
    ? { subject: paymentKey, time: earlierPayment?.time ?? Date.now(), cashier }
    : earlierPayment;

  /** The number of attempts that may still succeed. */
  let pendingAttemptCount = 0;
  /** Whether the payer has seen the result, or has cancelled the payment. */
  let isPaymentOver = false;
  function update(attemptCount: number, isNowOver = isPaymentOver) {
    [pendingAttemptCount, isPaymentOver] = [Math.max(attemptCount, 0), isNowOver];
    const payment = { subject: paymentKey, time: Date.now() };
    return storePayment(
      purpose,
      pendingAttemptCount ? { ...payment, cashier } : isPaymentOver ? payment : initialRecord,
    );
  }
  return {
    isDeposit,
    isReopened,
    rememberDeposit: () => void (isDeposit && update(0)),
    sent: () => update(pendingAttemptCount + 1),
    /** Ends only this attempt. The refusal says nothing about an earlier attempt, which may still succeed. */
    refused: () => update(pendingAttemptCount - 1),
    ended: () => update(0, true),
    /** After a failure, a deposit is still due. */
    failed: () => update(0, isPaymentOver || !isDeposit),
    /**
     * If the payer leaves a deposit's page or an earlier payment's page, the payment counts as cancelled, unless an
     * attempt may still succeed.
     */
    left: () => void ((isDeposit || isReopened) && update(pendingAttemptCount, true)),
  };
}

/** Opens a payment whose payer has not seen the result yet. If there are several, the next call opens another one. */
export function openUnseenPayment() {
  const unseenEntry = [...getPayments()].find(([, { cashier }]) => cashier);
  if (!unseenEntry) return;
  void storePayment(...unseenEntry);
  goTo('FactoringCashier', { ...unseenEntry[1].cashier, initialViewName: 'PaySuccess' });
}

/** Pays for something. If the user may have paid for it already, first asks whether they were charged. */
export function payOnce(paymentKey: string, action: '支付' | '还款', pay: () => unknown) {
  const earlierPayment = getPayments().get(purposeOf(paymentKey));
  // While the result of the earlier payment is unknown, ask even if the key has changed. For example, the amount
  // due may have grown.
  if (!earlierPayment?.cashier && earlierPayment?.subject !== paymentKey) return pay();
  showMessageBox({
    title: '提示',
    text: `请先核实是否已扣款：已扣款请等待银行处理，未扣款可重新${action}`,
    // Users in a hurry tap the coloured button without reading, so it must not pay again.
    okText: '取消',
    cancelText: `重新${action}`,
    cancelFn: pay,
  });
}
