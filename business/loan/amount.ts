import { parseFormatNum } from '@/app/utils';

/** The quota as the amount to begin with. */
export const amountOf = (quota: unknown) => String(Number(quota) || 0);

/** A sum over records; as long as they did not load it is unknown, not nothing. */
export const sumText = (isKnown: boolean, value: unknown) => (isKnown ? parseFormatNum(value) : '--');
