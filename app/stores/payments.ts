import type { RouteParams } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';

/** What somebody has paid, or may have. */
export type Payment = {
  businessOrderNo?: string;
  /** How the cashier was opened for it, until its payer has learned how it has ended. */
  cashier?: RouteParams['FactoringCashier'];
  /** What it was for. The books of that follow later, so its page has to know still. */
  subject?: string;
};

/** The phone keeps them for its user's next start or session, also when he logs out in between. */
export const payments = () => SyncStorage.getItem<Payment[]>(cache.PAYMENTS) ?? [];
export const keepPayments = (newest: Payment[]) => AsyncStorage.setItem(cache.PAYMENTS, newest.slice(-20));

/** Whether this may have been paid already, so that nobody pays for it again unasked. */
export const mayBePaid = (subject: string) => payments().some((payment) => payment.subject === subject);
