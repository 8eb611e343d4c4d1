import { areLossesIgnored, lossModeCodes, type LossTerms } from '@/business/freight';

export const lossAllowanceModes = [
  { code: lossModeCodes.quantity, name: '数量' },
  { code: lossModeCodes.percentage, name: '比例' },
  { code: lossModeCodes.ignored, name: '不计损耗' },
];

const defaultUnits: Record<number, string> = {
  [lossModeCodes.quantity]: '吨',
  [lossModeCodes.percentage]: '%',
  [lossModeCodes.ignored]: '',
};

/** Changes how the loss allowance is specified, for example from a quantity to a percentage. */
export const withMode = (terms: LossTerms, deductibleMode: number): LossTerms =>
  deductibleMode === terms.deductibleMode
    ? terms
    : {
        deductibleMode,
        deductibleNum: deductibleMode === lossModeCodes.ignored ? 0 : terms.deductibleNum,
        deductibleUnit: defaultUnits[deductibleMode],
        lossesAmount: 0,
        lossesUnit: deductibleMode === lossModeCodes.ignored ? '' : 'ton',
      };

/** Returns the initial terms of the sheet: the agreed ones, with default units such as tons if no unit was agreed. */
export const toInitialTerms = ({
  deductibleMode = lossModeCodes.quantity,
  deductibleUnit,
  lossesUnit,
  ...terms
}: LossTerms): LossTerms => ({
  ...terms,
  deductibleMode,
  deductibleUnit: deductibleUnit || defaultUnits[Number(deductibleMode)],
  lossesUnit: lossesUnit || (deductibleMode === lossModeCodes.ignored ? '' : 'ton'),
});

/** Returns an error message if the terms are invalid, otherwise an empty string. */
export const validateLossTerms = (terms: LossTerms) =>
  areLossesIgnored(terms) || Number(terms.deductibleNum ?? 0) > 0 ? '' : '请输入正确的损耗免赔数量或者比例';
