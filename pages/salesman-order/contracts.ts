import type { Amount } from '@/app/utils';
import { type FreightAddress } from '@/business/freight';

import type { Person } from './order';

type RouteEndpoint = 'From' | 'To';
type PlaceField = 'province' | 'provinceId' | 'city' | 'cityId' | 'district' | 'districtId' | 'addressDetails';

/** The fields of a customer's contract that an order uses. */
export type ContractRow = Partial<
  Record<`${PlaceField}${RouteEndpoint}` | `addressDetails${RouteEndpoint}Alias`, string>
> &
  Partial<Record<`lat${RouteEndpoint}` | `lgt${RouteEndpoint}`, number | string>> & {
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

export const formatPlace = (contract: ContractRow, routeEndpoint: RouteEndpoint) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${routeEndpoint}`] ?? '')
    .join('');

/** Returns the start or the end of a contract's route as an address for an order. */
export const addressAt = (contract: ContractRow, routeEndpoint: RouteEndpoint): FreightAddress => ({
  province: contract[`province${routeEndpoint}`] ?? '',
  provinceId: contract[`provinceId${routeEndpoint}`] ?? '',
  city: contract[`city${routeEndpoint}`] ?? '',
  cityId: contract[`cityId${routeEndpoint}`] ?? '',
  district: contract[`district${routeEndpoint}`] ?? '',
  districtId: contract[`districtId${routeEndpoint}`] ?? '',
  addressDetails: contract[`addressDetails${routeEndpoint}`] ?? '',
  addressAlias: contract[`addressDetails${routeEndpoint}Alias`] ?? '',
  lat: contract[`lat${routeEndpoint}`] ?? '',
  lgt: contract[`lgt${routeEndpoint}`] ?? '',
});

export function formatTotalWeight({ weightTotal, weightTotalUnit: unit }: ContractRow) {
  if (!Number(weightTotal)) return '不限量';
  return `${weightTotal}${(typeof unit === 'object' ? unit?.name : unit) ?? ''}`;
}
