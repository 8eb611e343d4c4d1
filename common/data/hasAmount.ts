import type { Amount } from '@/app/utils';

/** Whether there is an amount. Amounts are numbers or strings; an empty value, 0 and "0" count as no amount. */
export const hasAmount = (amount?: Amount) => Boolean(Number(amount ?? 0));
