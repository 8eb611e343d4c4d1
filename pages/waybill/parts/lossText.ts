import type { LossTerms } from '@/common/freight';

const prefixes: Record<number, string | undefined> = { 1: '按数量:', 2: '按比例:' };
const isSet = (value?: number | string | null) => Boolean(value) && value !== '0';

/** The terms in one line; empty while nothing is agreed. A unit that the platform does not list names itself. */
export function allowanceText(terms: LossTerms, unitName: (code?: string) => string) {
  const { deductibleMode, deductibleNum, deductibleUnit, lossesAmount, lossesUnit } = terms;
  if (deductibleMode === 3) return '不计损耗';
  const nameOf = (unit?: string) => unitName(unit) || (unit ?? '');
  const allowed = isSet(deductibleNum)
    ? `${prefixes[Number(deductibleMode)] ?? ''}${deductibleNum}${nameOf(deductibleUnit)}`
    : '';
  return allowed + (isSet(lossesAmount) && lossesUnit ? `,损耗费:${lossesAmount}元/${nameOf(lossesUnit)}` : '');
}
