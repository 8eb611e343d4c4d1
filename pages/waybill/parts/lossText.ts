/** How much of the goods may be missing at the end before the driver pays for it. */
export type LossTerms = {
  /** 1 a quantity, 2 a share, 3 losses do not count. */
  deductibleMode?: number;
  deductibleNum?: number | string | null;
  /** Unit code, "吨" or "%". */
  deductibleUnit?: string;
  /** Price of what is missing beyond that. */
  lossesAmount?: number | string | null;
  lossesUnit?: string;
};

const prefixes: Record<number, string | undefined> = { 1: '按数量:', 2: '按比例:' };
const isSet = (value?: number | string | null) => Boolean(value) && value !== '0';

/** The terms in one line; empty while nothing is agreed. A unit that the platform does not list names itself. */
export function lossText(terms: LossTerms, unitName: (code?: string) => string) {
  const { deductibleMode = 0, deductibleNum, deductibleUnit, lossesAmount, lossesUnit } = terms;
  if (deductibleMode === 3) return '不计损耗';
  const nameOf = (unit?: string) => unitName(unit) || (unit ?? '');
  const allowed = isSet(deductibleNum)
    ? `${prefixes[deductibleMode] ?? ''}${deductibleNum}${nameOf(deductibleUnit)}`
    : '';
  return allowed + (isSet(lossesAmount) && lossesUnit ? `,损耗费:${lossesAmount}元/${nameOf(lossesUnit)}` : '');
}
