import type { Amount } from '@/app/utils';

/** How losses in transit are settled. */
export type LossTerms = {
  /** 1 = by quantity, 2 = by percentage, 3 = losses don't count. */
  deductibleMode?: number | string;
  deductibleNum?: Amount;
  deductibleUnit?: string;
  /** The price of each lost unit beyond the amount that is free of charge. */
  lossesAmount?: Amount;
  lossesUnit?: string;
};

export const lossModes = [
  { name: '按量', code: 1 },
  { name: '按比例', code: 2 },
  { name: '不计损耗', code: 3 },
];

/** The labels of the modes, shown before the amount of loss that is free of charge. */
export const lossWords: Record<string, string | undefined> = { 1: '按数量:', 2: '按比例:', 3: '不计损耗' };

/** Clears all other terms if losses don't count. */
export const lossTermsOf = (terms: LossTerms): LossTerms =>
  Number(terms.deductibleMode) === 3
    ? { deductibleMode: 3, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' }
    : terms;

/**
 * Describes how much loss is free of charge, and the charge for each unit beyond that. Orders and waybills use
 * different separators.
 */
export function lossText(terms: LossTerms, unitLabel: (code?: string) => string, [first, second] = [',', '；']) {
  const mode = lossModes.find(({ code }) => code === Number(terms.deductibleMode));
  if (!mode || mode.code === 3) return mode?.name ?? '';
  const free = `${terms.deductibleNum ?? ''}${unitLabel(terms.deductibleUnit)}`;
  const fee = Number(terms.lossesAmount) ? `${second}${terms.lossesAmount}元/${unitLabel(terms.lossesUnit)}` : '';
  return `${mode.name}${first}${free}${fee}`;
}
