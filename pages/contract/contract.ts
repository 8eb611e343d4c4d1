import type { Amount } from '@/app/utils';
import type { Follower } from '@/business/customers';
import { type LossTerms, lossWords } from '@/business/freight';

export type End = 'From' | 'To';
export type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';
export type Place = Partial<Record<PlaceField, string>>;

/** The customer's contacts. */
export type Contacts = { businessName?: string; businessMobile?: string; followerVOList?: Follower[] | null };

/** One of those who sign: 甲, 乙 and so on. */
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

/** What a company has agreed with a customer: from where to where, what, how much and at which price. */
export type TransportContract = Partial<Record<`${PlaceField}${End}` | `addressDetails${End}Alias`, string>> &
  Partial<Record<`lat${End}` | `lgt${End}`, number | string>> &
  LossTerms & {
    id?: string;
    contractNo?: string;
    contractName?: string;
    /** 1 in progress, 2 finished. */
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
    /** 1 a fixed total, 2 none. */
    totalWeightWay?: number;
    weightTotal?: Amount;
    weightTotalUnit?: string;
    totalWeightAlready?: Amount;
    weightAlreadyUnit?: string;
    /** Such as "35%"; "%" alone without a figure. */
    completePercent?: string;
    transportStartTime?: string;
    transportEndTime?: string;
    amountPer?: Amount;
    amountPerUnit?: string;
    remark?: string | null;
    originFileId?: string;
    signerList?: Party[] | null;
  };

type UnitLabel = (code?: string | null) => string;

export const placeAt = (contract: TransportContract, end: End) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${end}`] ?? '')
    .join('');

/** Absent, empty and 0 all mean that there is none. */
export const isEmpty = (value?: Amount) => value === undefined || value === null || value === '' || Number(value) === 0;

export const totalText = ({ weightTotal, weightTotalUnit }: TransportContract, unitLabel: UnitLabel) =>
  isEmpty(weightTotal) ? '不限量' : `${weightTotal}${unitLabel(weightTotalUnit)}`;

/** How losses are settled: what is free, and what each unit beyond costs. */
export function lossSummary(terms: LossTerms, unitLabel: UnitLabel) {
  const mode = lossWords[String(terms.deductibleMode)];
  if (!mode) return '';
  if (Number(terms.deductibleMode) === 3) return mode;
  const free = unitLabel(terms.deductibleUnit);
  const fee = isEmpty(terms.lossesAmount) ? '' : `，损耗费:${terms.lossesAmount}元/${unitLabel(terms.lossesUnit)}`;
  return `${mode}${terms.deductibleNum ?? ''}${free}${fee}`;
}

/** The share of a contract that is done, from 0 to 100. */
export const percentOf = (text?: string) => Math.min(100, Math.max(0, parseFloat(text ?? '') || 0));

/** The share of a part, in percent with one decimal; 0 when either is missing. */
export const shareOf = (part: number, whole: number) => (part && whole ? ((part / whole) * 100).toFixed(1) : '0');
