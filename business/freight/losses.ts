import type { Amount } from '@/app/utils';

/** How losses on the way are settled. */
export type LossTerms = {
  /** 1 by quantity, 2 by ratio, 3 losses do not count. */
  deductibleMode?: number | string;
  deductibleNum?: Amount;
  deductibleUnit?: string;
  /** For each unit beyond what is free. */
  lossesAmount?: Amount;
  lossesUnit?: string;
};

export const lossModes = [
  { name: '按量', code: 1 },
  { name: '按比例', code: 2 },
  { name: '不计损耗', code: 3 },
];

/** The same in front of what is free. */
export const lossWords: Record<string, string | undefined> = { 1: '按数量:', 2: '按比例:', 3: '不计损耗' };

/** Where losses don't count, nothing is left of the terms that were set before. */
export const lossTermsOf = (terms: LossTerms): LossTerms =>
  Number(terms.deductibleMode) === 3
    ? { deductibleMode: 3, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' }
    : terms;

/** How much loss is free, and what the rest costs. Orders and waybills separate the two in their own ways. */
export function lossText(terms: LossTerms, unitLabel: (code?: string) => string, [first, second] = [',', '；']) {
  const mode = lossModes.find(({ code }) => code === Number(terms.deductibleMode));
  if (!mode || mode.code === 3) return mode?.name ?? '';
  const free = `${terms.deductibleNum ?? ''}${unitLabel(terms.deductibleUnit)}`;
  const fee = Number(terms.lossesAmount) ? `${second}${terms.lossesAmount}元/${unitLabel(terms.lossesUnit)}` : '';
  return `${mode.name}${first}${free}${fee}`;
}
