import type { Amount } from '@/app/utils';

/** How losses in transit are settled. */
export type LossTerms = {
  /** 1 = by quantity, 2 = by percentage, 3 = losses don't count. */
  deductibleMode?: number | string;
  /** The loss allowance: how much of the goods may be lost without compensation. */
  deductibleNum?: Amount;
  deductibleUnit?: string;
  /** The charge for each unit lost beyond the allowance. */
  lossesAmount?: Amount;
  lossesUnit?: string;
};

/**
 * Each unit with its amount, so that both come from the same person if two people edit the terms: see `mergeChanges`.
 */
export const lossFieldGroups = [
  ['deductibleUnit', 'deductibleNum'],
  ['lossesUnit', 'lossesAmount'],
] as const;

export const lossModes = [
  { name: '按量', code: 1 },
  { name: '按比例', code: 2 },
  { name: '不计损耗', code: 3 },
];

/** The labels of the modes, shown before the loss allowance. */
export const lossModeLabels: Record<string, string | undefined> = { 1: '按数量:', 2: '按比例:', 3: '不计损耗' };

/** Clears all other terms if losses don't count. */
export const clearUnusedLossTerms = (terms: LossTerms): LossTerms =>
  Number(terms.deductibleMode) === 3
    ? { deductibleMode: 3, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' }
    : terms;

/**
 * Describes the loss allowance, and the charge for each unit lost beyond it. Orders and waybills use different
 * separators.
 */
export function formatLossTerms(
  terms: LossTerms,
  getUnitLabel: (code?: string) => string,
  [separator, feeSeparator] = [',', '；'],
) {
  const mode = lossModes.find(({ code }) => code === Number(terms.deductibleMode));
  if (!mode || mode.code === 3) return mode?.name ?? '';
  const allowance = `${terms.deductibleNum ?? ''}${getUnitLabel(terms.deductibleUnit)}`;
  const fee = Number(terms.lossesAmount)
    ? `${feeSeparator}${terms.lossesAmount}元/${getUnitLabel(terms.lossesUnit)}`
    : '';
  return `${mode.name}${separator}${allowance}${fee}`;
}
