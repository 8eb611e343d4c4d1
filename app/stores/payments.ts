import { goTo, messageBox, type RouteParams } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';

type Cashier = RouteParams['FactoringCashier'];

/** Something that the user has paid for, or may have paid for. */
type Payment = {
  subject: string;
  time: number;
  /** The params of the payment page for this payment. Removed after the payer has seen the result. */
  cashier?: Cashier;
};

const week = 7 * 24 * 3_600_000;
/**
 * Returns the part of a payment's subject that stays the same. For a driver's bill, this is the driver and the company:
 * "U1 E1 2026-12 300" becomes "U1 E1".
 */
const purposeOf = (subject: string) => subject.split(' ', 2).join(' ');

/** Returns the notes about the user's payments, newest last. The phone keeps them even after the user logs out. */
const notes = () =>
  new Map(
    (SyncStorage.getItem<Payment[]>(cache.PAYMENTS) ?? [])
      .filter(({ time }) => Date.now() - time < week)
      .map((note) => [purposeOf(note.subject), note]),
  );

function keep(purpose: string, note?: Payment) {
  const all = notes();
  all.delete(purpose);
  if (note) all.set(purpose, note);
  return AsyncStorage.setItem(cache.PAYMENTS, [...all.values()]);
}

/** Keeps track of a payment while its payment page is open. */
export function trackPayment(cashier: Cashier) {
  const { payParam, subject = payParam?.businessOrderNo ?? '' } = cashier;
  const purpose = purposeOf(subject);
  /**
   * The deposit for a cargo source can't be paid anywhere else. So whenever the app starts, it opens this page again,
   * until the payer cancels the payment.
   */
  const isDeposit = cashier.routerForm === 'DriverSourceMain';
  /** Whether the app itself opened this page, to show the result of an earlier payment. */
  const isReopened = cashier.initialViewName === 'PaySuccess';
  const earlier = notes().get(purpose);
  /**
   * The note to store until the user pays on this page, or cancels the payment. The note for a deposit keeps its
   * original time, so that it still expires after a week.
   */
  const found = isDeposit ? { subject, time: earlier?.time ?? Date.now(), cashier } : earlier;

  /** The number of attempts that may still succeed. */
  let open = 0;
  /** Whether the payer has seen the result, or has cancelled the payment. */
  let isSettled = false;
  function record(tries: number, settled = isSettled) {
    [open, isSettled] = [Math.max(tries, 0), settled];
    const note = { subject, time: Date.now() };
    return keep(purpose, open ? { ...note, cashier } : isSettled ? note : found);
  }
  return {
    isDeposit,
    isReopened,
    opened: () => void (isDeposit && record(0)),
    sent: () => record(open + 1),
    /** Ends only this attempt. The refusal says nothing about an earlier attempt, which may still succeed. */
    refused: () => record(open - 1),
    ended: () => record(0, true),
    /** After a failure, a deposit is still due. */
    failed: () => record(0, isSettled || !isDeposit),
    /**
     * If the payer leaves a deposit's page or an earlier payment's page, the payment counts as cancelled, unless an
     * attempt may still succeed.
     */
    left: () => void ((isDeposit || isReopened) && record(open, true)),
  };
}

/** Opens a payment whose payer has not seen the result yet. If there are several, the next call opens another one. */
export function openUnseenPayment() {
  const unseen = [...notes()].find(([, { cashier }]) => cashier);
  if (!unseen) return;
  void keep(...unseen);
  goTo('FactoringCashier', { ...unseen[1].cashier, initialViewName: 'PaySuccess' });
}

/** Pays for something. If the user may have paid for it already, first asks whether they were charged. */
export function payOnce(subject: string, deed: '支付' | '还款', pay: () => unknown) {
  const noted = notes().get(purposeOf(subject));
  // While the result of the earlier payment is unknown, ask even if the subject has changed. For example, the amount
  // due may have grown.
  if (!noted?.cashier && noted?.subject !== subject) return pay();
  messageBox({
    title: '提示',
    text: `如已扣款，请等待银行处理。确认未扣款，重新${deed}？`,
    okText: `重新${deed}`,
    cancelText: '取消',
    okFn: pay,
  });
}
