import type { Amount } from '@/app/utils';

/** Values of `deductibleMode`: how the loss allowance is specified. With `ignored`, losses don't count. */
export const lossModeCodes = { quantity: 1, percentage: 2, ignored: 3 } as const;

/** How losses in transit are settled. */
export type LossTerms = {
  /** One of `lossModeCodes`. */
  deductibleMode?: number;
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
  { name: '按量', code: lossModeCodes.quantity },
  { name: '按比例', code: lossModeCodes.percentage },
  { name: '不计损耗', code: lossModeCodes.ignored },
];

/** The labels of the modes, shown before the loss allowance. */
export const lossModeLabels: Record<string, string | undefined> = {
  [lossModeCodes.quantity]: '按数量:',
  [lossModeCodes.percentage]: '按比例:',
  [lossModeCodes.ignored]: '不计损耗',
};

export const areLossesIgnored = ({ deductibleMode }: LossTerms) => Number(deductibleMode) === lossModeCodes.ignored;

/** Clears all other terms if losses don't count. */
export const clearUnusedLossTerms = (terms: LossTerms): LossTerms =>
  areLossesIgnored(terms)
    ? { deductibleMode: lossModeCodes.ignored, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' }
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
  if (!mode || mode.code === lossModeCodes.ignored) return mode?.name ?? '';
  const allowance = `${terms.deductibleNum ?? ''}${getUnitLabel(terms.deductibleUnit)}`;
  const fee = Number(terms.lossesAmount)
    ? `${feeSeparator}${terms.lossesAmount}元/${getUnitLabel(terms.lossesUnit)}`
    : '';
  return `${mode.name}${separator}${allowance}${fee}`;
}
