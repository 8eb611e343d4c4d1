import type { Amount } from '@/app/utils';

/**
 * Formats an amount with two decimals. Amounts of 10,000 or more are shown in units of 10,000 (万). With
 * `shortensLosses`, this also applies to losses.
 */
export function toShortAmount(value?: Amount, shortensLosses = false): { text: string; unit: '' | '万' } {
  if (value === undefined || value === null || value === '') return { text: '', unit: '' };
  if (value === 0) return { text: '0', unit: '' };
  const roundedValue = Number(Number(value).toFixed(2));
  const isLarge = roundedValue >= 10000 || (shortensLosses && roundedValue <= -10000);
  return isLarge
    ? { text: (roundedValue / 10000).toFixed(2), unit: '万' }
    : { text: roundedValue.toFixed(2), unit: '' };
}

export const sumOf = (amounts: readonly (Amount | undefined)[]) =>
  Number(amounts.reduce<number>((total, amount) => total + (Number(amount) || 0), 0).toFixed(2));
