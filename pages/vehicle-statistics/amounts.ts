import type { Amount } from '@/app/utils';

/**
 * Formats an amount with two decimals. Amounts of 10,000 or more are shown in units of 10,000 (万). With `signed`, this
 * also applies to losses.
 */
export function shortenAmount(value?: Amount, signed = false): { text: string; unit: '' | '万' } {
  if (value === undefined || value === null || value === '') return { text: '', unit: '' };
  if (value === 0) return { text: '0', unit: '' };
  const rounded = Number(Number(value).toFixed(2));
  const isLarge = rounded >= 10000 || (signed && rounded <= -10000);
  return isLarge ? { text: (rounded / 10000).toFixed(2), unit: '万' } : { text: rounded.toFixed(2), unit: '' };
}

export const sumOf = (amounts: readonly (Amount | undefined)[]) =>
  Number(amounts.reduce<number>((total, amount) => total + (Number(amount) || 0), 0).toFixed(2));
