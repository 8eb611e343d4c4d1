import { cleanRequestedAmount } from '@/app/utils';

/** Cleans up an amount for a driver's card as the user types it. The maximum is 100,000 yuan. */
export const cleanCardAmount = (text: string) => cleanRequestedAmount(text, 100_000);

/** Cleans up a typed count: keeps only digits, without leading zeros. */
export const cleanCount = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '');
