/*
 * Reads the flat `From` and `To` fields of a contract. The two place functions take the end of the
 * route as a suffix and build the field names from it, so the same code serves the start and the
 * end.
 */
import type { LinkableContract } from '@/business/contracts/apiTypes';
import { type FreightAddress } from '@/business/freight';

type RouteEndpoint = 'From' | 'To';
/**
 * Missing fields become empty text: 云南省 and 昆明市 without a district give 云南省昆明市.
 */
export const formatPlace = (contract: LinkableContract, routeEndpoint: RouteEndpoint) =>
  (['province', 'city', 'district', 'addressDetails'] as const)
    .map((field) => contract[`${field}${routeEndpoint}`] ?? '')
    .join('');

/** Returns the start or the end of a contract's route as an address for an order. */
export const addressAt = (contract: LinkableContract, routeEndpoint: RouteEndpoint): FreightAddress => ({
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

/**
 * The unit can be plain text or an object with a `name`.
 */
export function formatTotalWeight({ weightTotal, weightTotalUnit: unit }: LinkableContract) {
  // Zero, a missing weight and text that is not a number count as unlimited.
  if (!Number(weightTotal)) return '不限量';
  return `${weightTotal}${(typeof unit === 'object' ? unit?.name : unit) ?? ''}`;
}
