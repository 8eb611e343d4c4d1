import type { Amount } from '@/app/utils';
import { type FreightAddress } from '@/business/freight';

import type { Person } from './order';

type RouteEnd = 'From' | 'To';
type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';

/** The fields of a customer's contract that an order uses. */
export type ContractRow = Partial<Record<`${PlaceField}${RouteEnd}` | `addressDetails${RouteEnd}Alias`, string>> &
  Partial<Record<`lat${RouteEnd}` | `lgt${RouteEnd}`, number | string>> & {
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

export const formatPlace = (contract: ContractRow, routeEnd: RouteEnd) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${routeEnd}`] ?? '')
    .join('');

/** Returns the start or the end of a contract's route as an address for an order. */
export const addressAt = (contract: ContractRow, routeEnd: RouteEnd): FreightAddress => ({
  province: contract[`province${routeEnd}`] ?? '',
  provinceId: contract[`provinceId${routeEnd}`] ?? '',
  city: contract[`city${routeEnd}`] ?? '',
  cityId: contract[`cityId${routeEnd}`] ?? '',
  district: contract[`district${routeEnd}`] ?? '',
  districtId: contract[`districtId${routeEnd}`] ?? '',
  addressDetails: contract[`addressDetails${routeEnd}`] ?? '',
  addressAlias: contract[`addressDetails${routeEnd}Alias`] ?? '',
  lat: contract[`lat${routeEnd}`] ?? '',
  lgt: contract[`lgt${routeEnd}`] ?? '',
});

export function formatTotalWeight({ weightTotal, weightTotalUnit: unit }: ContractRow) {
  if (!Number(weightTotal)) return '不限量';
  return `${weightTotal}${(typeof unit === 'object' ? unit?.name : unit) ?? ''}`;
}
