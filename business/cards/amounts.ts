import { typedApplication } from '@/app/utils';

/** An amount for a driver's card as it is being typed, of at most 100000 yuan. */
export const typedCardAmount = (text: string) => typedApplication(text, 100_000);

/** What of a typed text can be a count: digits without a leading zero. */
export const typedCount = (text: string) => text.replace(/\D/g, '').replace(/^0+/, '');
