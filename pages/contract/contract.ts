import type { Amount } from '@/app/utils';
import type { ShipmentContact } from '@/business/customers';
import { areLossesIgnored, lossModeLabels, type LossTerms } from '@/business/freight';

export type RouteEndpoint = 'From' | 'To';
export type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';
export type ContractPlace = Partial<Record<PlaceField, string>>;

export type Contacts = { businessName?: string; businessMobile?: string; followerVOList?: ShipmentContact[] | null };

/** One of the parties that sign a contract: 甲, 乙 and so on. */
export type Party = {
  id: string;
  contaratId: string; // sic
  signId: string;
  createTime: string;
  signerName?: string;
  signerType: string;
  signSquare: string;
  signType?: string;
  signerListType?: string;
};

/** What a company has agreed with a customer: the route, the goods, the quantity and the price. */
export type TransportContract = Partial<
  Record<`${PlaceField}${RouteEndpoint}` | `addressDetails${RouteEndpoint}Alias`, string>
> &
  Partial<Record<`lat${RouteEndpoint}` | `lgt${RouteEndpoint}`, number | string>> &
  LossTerms & {
    id?: string;
    contractNo?: string;
    contractName?: string;
    /** 1 = in progress, 2 = completed. */
    contractState?: number;
    createUserName?: string;
    createTime?: string;
    custId?: string;
    custName?: string;
    custType?: number | string;
    ownerType?: number | string;
    cargoOwnerVO?: Contacts | null;
    goodsName?: string;
    goodsTypeId?: string;
    /** 1 = a fixed total, 2 = no limit. */
    totalWeightWay?: number;
    weightTotal?: Amount;
    weightTotalUnit?: string;
    totalWeightAlready?: Amount;
    weightAlreadyUnit?: string;
    /** For example "35%", or only "%" if there is no figure. */
    completePercent?: string;
    transportStartTime?: string;
    transportEndTime?: string;
    amountPer?: Amount;
    amountPerUnit?: string;
    remark?: string | null;
    originFileId?: string;
    signerList?: Party[] | null;
  };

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
