import type { Amount } from '@/app/utils';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { areLossesIgnored, lossModeLabels, type LossTerms } from '@/business/freight';

export type RouteEndpoint = 'From' | 'To';
export type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';
export type ContractPlace = Partial<Record<PlaceField, string>>;

/** The customer's contacts. */
export type Contacts = NonNullable<TransportContract['cargoOwnerVO']>;

type UnitLabelGetter = (code?: string | null) => string;

export const formatPlace = (contract: TransportContract, routeEndpoint: RouteEndpoint) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${routeEndpoint}`] ?? '')
    .join('');

/** Returns whether an amount is unset: missing, empty and 0 all mean the same. */
export const isEmptyOrZero = (value?: Amount) =>
  value === undefined || value === null || value === '' || Number(value) === 0;

export const formatTotalQuantity = (
  { weightTotal, weightTotalUnit }: TransportContract,
  getUnitLabel: UnitLabelGetter,
) => (isEmptyOrZero(weightTotal) ? '不限量' : `${weightTotal}${getUnitLabel(weightTotalUnit)}`);

/** Describes how losses are settled: the loss allowance, and the charge for each unit lost beyond it. */
export function formatContractLossTerms(terms: LossTerms, getUnitLabel: UnitLabelGetter) {
  const modeLabel = lossModeLabels[String(terms.deductibleMode)];
  if (!modeLabel) return '';
  if (areLossesIgnored(terms)) return modeLabel;
  const allowanceUnit = getUnitLabel(terms.deductibleUnit);
  const lossCharge = isEmptyOrZero(terms.lossesAmount)
    ? ''
    : `，损耗费:${terms.lossesAmount}元/${getUnitLabel(terms.lossesUnit)}`;
  return `${modeLabel}${terms.deductibleNum ?? ''}${allowanceUnit}${lossCharge}`;
}

/** Returns how much of a contract is completed, from 0 to 100. */
export const parsePercentage = (text?: string) => Math.min(100, Math.max(0, parseFloat(text ?? '') || 0));

/** Returns `part` as a percentage of `total`, with one decimal place. Returns 0 if either is missing. */
export const toPercentage = (part: number, total: number) => (part && total ? ((part / total) * 100).toFixed(1) : '0');
