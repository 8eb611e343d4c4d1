import type { LossTerms } from '@/business/freight';

export const lossAllowanceModes = [
  { code: 1, name: '数量' },
  { code: 2, name: '比例' },
  { code: 3, name: '不计损耗' },
];

const defaultUnits: Record<number, string> = { 1: '吨', 2: '%', 3: '' };

/** Changes how the loss allowance is specified, for example from a quantity to a percentage. */
export const withMode = (terms: LossTerms, deductibleMode: number): LossTerms =>
  deductibleMode === terms.deductibleMode
    ? terms
    : {
        deductibleMode,
        deductibleNum: deductibleMode === 3 ? 0 : terms.deductibleNum,
        deductibleUnit: defaultUnits[deductibleMode],
        lossesAmount: 0,
        lossesUnit: deductibleMode === 3 ? '' : 'ton',
      };

/** Returns the initial terms of the sheet: the agreed ones, with default units such as tons if no unit was agreed. */
export const toInitialTerms = ({ deductibleMode = 1, deductibleUnit, lossesUnit, ...terms }: LossTerms): LossTerms => ({
  ...terms,
  deductibleMode,
  deductibleUnit: deductibleUnit || defaultUnits[Number(deductibleMode)],
  lossesUnit: lossesUnit || (deductibleMode === 3 ? '' : 'ton'),
});

/** Returns an error message if the terms are invalid, otherwise an empty string. */
export const validateLossTerms = ({ deductibleMode, deductibleNum }: LossTerms) =>
  deductibleMode === 3 || Number(deductibleNum ?? 0) > 0 ? '' : '请输入正确的损耗免赔数量或者比例';
