import type { Amount } from '@/app/utils';

/** Whether there is an amount. Amounts are numbers or strings; empty, 0 and "0" all mean none. */
export const hasAmount = (amount?: Amount) => Boolean(Number(amount ?? 0));
