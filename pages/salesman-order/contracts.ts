import type { Amount } from '@/app/utils';
import { type FreightAddress } from '@/business/freight';

import type { Person } from './order';

type End = 'From' | 'To';
type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';

/** The fields of a customer's contract that an order uses. */
export type ContractRow = Partial<Record<`${PlaceField}${End}` | `addressDetails${End}Alias`, string>> &
  Partial<Record<`lat${End}` | `lgt${End}`, number | string>> & {
    contractNo?: string;
    contractName?: string;
    weightTotal?: Amount;
    weightTotalUnit?: { name?: string } | string | null;
    goodsName?: string;
    goodsTypeId?: string;
    custId?: string;
    custName?: string;
    custType?: number | string;
    /** Logistics contracts store their customer in `ownerId`, `cargoOwnerName` and `ownerType`. */
    ownerId?: string;
    cargoOwnerName?: string;
    ownerType?: number | string;
    cargoOwnerVO?: { businessName?: string; businessMobile?: string; followerVOList?: Person[] | null } | null;
  };

export const placeAt = (contract: ContractRow, end: End) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${end}`] ?? '')
    .join('');

/** Returns the start or the end of a contract's route as an address for an order. */
export const addressAt = (contract: ContractRow, end: End): FreightAddress => ({
  province: contract[`province${end}`] ?? '',
  provinceId: contract[`provinceId${end}`] ?? '',
  city: contract[`city${end}`] ?? '',
  cityId: contract[`cityId${end}`] ?? '',
  district: contract[`district${end}`] ?? '',
  districtId: contract[`districtId${end}`] ?? '',
  addressDetails: contract[`addressDetails${end}`] ?? '',
  addressAlias: contract[`addressDetails${end}Alias`] ?? '',
  lat: contract[`lat${end}`] ?? '',
  lgt: contract[`lgt${end}`] ?? '',
});

export function totalText({ weightTotal, weightTotalUnit: unit }: ContractRow) {
  if (!Number(weightTotal)) return '不限量';
  return `${weightTotal}${(typeof unit === 'object' ? unit?.name : unit) ?? ''}`;
}
