import type { CustomerAddress } from '@/business/customers';
import type { RegionIds } from '@/business/freight';
import type { PointAddress } from '@/business/places';
import { regionFields } from '@/common';

/** The fields that are always replaced together when a place is selected on the map. */
export const placeFields = ['lat', 'lgt', 'addressAlias', 'addressDetails', ...regionFields] as const;

/**
 * Changes an address to a place that the user has selected on the map. The platform's own region codes take precedence
 * over those of the map.
 */
export const withPlace = (
  address: CustomerAddress,
  place: PointAddress,
  codes?: RegionIds | null,
): CustomerAddress => ({
  ...address,
  lat: place.lat,
  lgt: place.lgt,
  addressAlias: place.name,
  addressDetails: place.addressDetails,
  province: place.province,
  city: place.city,
  district: place.district,
  provinceId: codes?.provinceId || place.provinceId,
  cityId: codes?.cityId || place.cityId,
  districtId: codes?.districtId || place.districtId,
});

/**
 * Returns an error message for the first missing field, or an empty string. The district is optional, because some
 * cities have none.
 */
export function validateAddress({ name, province, city }: CustomerAddress) {
  if (!name) return '请选择客户名';
  return province && city ? '' : '请点击地图选择地址';
}
