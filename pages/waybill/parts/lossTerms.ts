import type { LossTerms } from '@/business/freight';

export const lossModes = [
  { code: 1, name: '数量' },
  { code: 2, name: '比例' },
  { code: 3, name: '不计损耗' },
];

const unitsOfModes: Record<number, string> = { 1: '吨', 2: '%', 3: '' };

/** The terms after another way of counting was picked: a typed amount stays, unless losses no longer count. */
export const withMode = (terms: LossTerms, deductibleMode: number): LossTerms =>
  deductibleMode === terms.deductibleMode
    ? terms
    : {
        deductibleMode,
        deductibleNum: deductibleMode === 3 ? 0 : terms.deductibleNum,
        deductibleUnit: unitsOfModes[deductibleMode],
        lossesAmount: 0,
        lossesUnit: deductibleMode === 3 ? '' : 'ton',
      };

/** The sheet starts with the agreed terms; where no unit is agreed it offers tons. */
export const openedTerms = ({ deductibleMode = 1, deductibleUnit, lossesUnit, ...terms }: LossTerms): LossTerms => ({
  ...terms,
  deductibleMode,
  deductibleUnit: deductibleUnit || unitsOfModes[Number(deductibleMode)],
  lossesUnit: lossesUnit || (deductibleMode === 3 ? '' : 'ton'),
});

/** What is wrong with the terms; empty when they can be agreed. */
export const lossFault = ({ deductibleMode, deductibleNum }: LossTerms) =>
  deductibleMode === 3 || Number(deductibleNum ?? 0) > 0 ? '' : '请输入正确的损耗免赔数量或者比例';
