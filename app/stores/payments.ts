import { goTo, messageBox, type RouteParams } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';

type Cashier = RouteParams['FactoringCashier'];

/** What somebody has paid for, or may have. */
type Payment = {
  subject: string;
  time: number;
  /** How the cashier was opened for it, until its payer has learned how it has ended. */
  cashier?: Cashier;
};

const week = 7 * 24 * 3_600_000;
/** A bill that can grow names first whose it is, and then how much is due. */
const purposeOf = (subject: string) => subject.split(' ', 2).join(' ');

/** One for each purpose, the newest last. The phone keeps them for their user, also when he logs out. */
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

/** What an open cashier knows and tells of its payment. */
export function paymentAt(cashier: Cashier) {
  const { payParam, subject = payParam?.businessOrderNo ?? '' } = cashier;
  const purpose = purposeOf(subject);
  /** The deposit for a source can be paid nowhere else, so a start leads back to it until its payer gives it up. */
  const isDeposit = cashier.routerForm === 'DriverSourceMain';
  /** The app itself has led here, to the end of an earlier payment. */
  const isLookedUp = cashier.initialViewName === 'PaySuccess';
  const earlier = notes().get(purpose);
  /** What holds as long as nothing is paid here. Who is led back to a deposit has no further week for it. */
  const found = isDeposit ? { subject, time: earlier?.time ?? Date.now(), cashier } : earlier;

  /** How many tries may still be paid. */
  let open = 0;
  /** Whether the payer knows how it has ended, or has given it up. */
  let isSettled = false;
  function record(tries: number, settled = isSettled) {
    [open, isSettled] = [Math.max(tries, 0), settled];
    const note = { subject, time: Date.now() };
    return keep(purpose, open ? { ...note, cashier } : isSettled ? note : found);
  }
  return {
    isDeposit,
    isLookedUp,
    opened: () => void (isDeposit && record(0)),
    sent: () => record(open + 1),
    /** That says nothing of an earlier try. */
    refused: () => record(open - 1),
    ended: () => record(0, true),
    /** A deposit its payer still owes. */
    failed: () => record(0, isSettled || !isDeposit),
    /** Who leaves a deposit, or an earlier payment, has given it up, unless a payment of his may still arrive. */
    left: () => void ((isDeposit || isLookedUp) && record(open, true)),
  };
}

/** Leads to a payment whose payer has not learned its end; another one comes first the next time. */
export function lookUpPayment() {
  const unseen = [...notes()].find(([, { cashier }]) => cashier);
  if (!unseen) return;
  void keep(...unseen);
  goTo('FactoringCashier', { ...unseen[1].cashier, initialViewName: 'PaySuccess' });
}

/** Pays for something. Who may have paid for it already is asked first whether he was charged. */
export function payOnce(subject: string, deed: '支付' | '还款', pay: () => unknown) {
  const noted = notes().get(purposeOf(subject));
  // As long as nobody knows how a payment has ended, what is owed may also have grown.
  if (!noted?.cashier && noted?.subject !== subject) return pay();
  messageBox({
    title: '提示',
    text: `如已扣款，请等待银行处理。确认未扣款，重新${deed}？`,
    okText: `重新${deed}`,
    cancelText: '取消',
    okFn: pay,
  });
}
