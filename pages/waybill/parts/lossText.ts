import { areLossesIgnored, lossModeCodes, lossModeLabels, type LossTerms } from '@/business/freight';
import { hasAmount } from '@/common';

/**
 * Returns the terms in one line, or an empty string if nothing is agreed. A unit that the platform does not list is
 * shown as it is.
 */
export function summarizeLossTerms(terms: LossTerms, unitNameOf: (code?: string) => string) {
  const { deductibleMode, deductibleNum, deductibleUnit, lossesAmount, lossesUnit } = terms;
  if (areLossesIgnored(terms)) return lossModeLabels[lossModeCodes.ignored];
  const nameOf = (unit?: string) => unitNameOf(unit) || (unit ?? '');
  const allowance = hasAmount(deductibleNum)
    ? `${lossModeLabels[Number(deductibleMode)] ?? ''}${deductibleNum}${nameOf(deductibleUnit)}`
    : '';
  return allowance + (hasAmount(lossesAmount) && lossesUnit ? `,损耗费:${lossesAmount}元/${nameOf(lossesUnit)}` : '');
}
