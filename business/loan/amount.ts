import { parseFormatNum } from '@/app/utils';

/** Returns the amount that can still be borrowed, as the initial amount in a loan form. */
export const toAvailableCredit = (availableAmount: unknown) => String(Number(availableAmount) || 0);

/** Formats the sum of several records. Until the records have loaded, the sum is unknown, not 0. */
export const formatSum = (isLoaded: boolean, value: unknown) => (isLoaded ? parseFormatNum(value) : '--');
