import type { SelectedAddress } from '@/business/customers';
import type { FreightAddress } from '@/business/freight';

/** The platform's ids for a region. */
export type RegionIds = { provinceId?: string; cityId?: string; districtId?: string };

/**
 * Returns the fields that a form's address takes from a selected place. The region ids that the platform found for its
 * coordinates take precedence.
 */
export const fieldsOf = (picked: SelectedAddress, ids?: RegionIds | null): FreightAddress => ({
  id: picked.id ?? '',
  addressId: picked.addressId ?? '',
  addressDetails: picked.addressDetails ?? '',
  addressAlias: picked.addressAlias || (picked.latitude === undefined ? '' : picked.name) || '',
  lat: picked.lat,
  lgt: picked.lgt,
  province: picked.province,
  provinceId: ids?.provinceId || picked.provinceId,
  city: picked.city,
  cityId: ids?.cityId || picked.cityId,
  district: picked.district,
  districtId: ids?.districtId || picked.districtId,
  ...(picked.latitude === undefined && { linkMan: picked.linkMan ?? '', linkMobile: picked.linkMobile ?? '' }),
});

/** Whether two addresses have the same region and street address. */
export const isSamePlace = (one: FreightAddress, other: FreightAddress) =>
  (['provinceId', 'cityId', 'districtId', 'addressDetails'] as const).every(
    (field) => (one[field] ?? '') === (other[field] ?? ''),
  );

/**
 * Returns the fields for a typed street. The address is no longer the place that was selected, so its id and
 * coordinates are cleared.
 */
export const streetFieldsOf = (addressDetails: string): FreightAddress => ({
  addressDetails,
  addressAlias: '',
  addressId: '',
  lat: '',
  lgt: '',
});

/** Returns the fields for a region and its street, if there is one, without coordinates. */
export const regionFieldsOf = (detail: FreightAddress): FreightAddress => ({
  province: detail.province,
  provinceId: detail.provinceId,
  city: detail.city,
  cityId: detail.cityId,
  district: detail.district,
  districtId: detail.districtId,
  ...streetFieldsOf(detail.addressDetails ?? ''),
});
