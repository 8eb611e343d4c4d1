import type { Amount } from '@/app/utils';

/** Amounts come as numbers or texts; empty, 0 and "0" all mean none. */
export const hasAmount = (amount?: Amount) => Boolean(Number(amount ?? 0));
