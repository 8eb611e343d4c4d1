import type { RouteParams } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';

/** What somebody may have paid without having learned it, and how the cashier was opened for it. */
export type Payment = { businessOrderNo?: string; cashier: RouteParams['FactoringCashier'] };

/** The phone keeps them for its user's next start or session; they go when he logs out. */
export const payments = () => SyncStorage.getItem<Payment[]>(cache.PAYMENTS) ?? [];
export const keepPayments = (newest: Payment[]) => AsyncStorage.setItem(cache.PAYMENTS, newest);
