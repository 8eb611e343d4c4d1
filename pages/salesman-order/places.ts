import type { SelectedAddress } from '@/business/customers';
import type { FreightAddress, RegionIds } from '@/business/freight';

/**
 * Returns the fields that a form's address takes from a selected place. The region ids that the platform found for its
 * coordinates take precedence.
 */
export const addressFieldsOf = (place: SelectedAddress, regionIds?: RegionIds | null): FreightAddress => ({
  id: place.id ?? '',
  addressId: place.addressId ?? '',
  addressDetails: place.addressDetails ?? '',
  addressAlias: place.addressAlias || (place.latitude === undefined ? '' : place.name) || '',
  lat: place.lat,
  lgt: place.lgt,
  province: place.province,
  provinceId: regionIds?.provinceId || place.provinceId,
  city: place.city,
  cityId: regionIds?.cityId || place.cityId,
  district: place.district,
  districtId: regionIds?.districtId || place.districtId,
  ...(place.latitude === undefined && { linkMan: place.linkMan ?? '', linkMobile: place.linkMobile ?? '' }),
});

/** Whether two addresses have the same region and street address. */
export const isSamePlace = (a: FreightAddress, b: FreightAddress) =>
  (['provinceId', 'cityId', 'districtId', 'addressDetails'] as const).every(
    (field) => (a[field] ?? '') === (b[field] ?? ''),
  );

/**
 * Returns the fields for a typed street. The address is no longer the place that was selected, so its id and
 * coordinates are cleared.
 */
export const toStreetFields = (addressDetails: string): FreightAddress => ({
  addressDetails,
  addressAlias: '',
  addressId: '',
  lat: '',
  lgt: '',
});

/** Returns the fields for a region and its street, if there is one, without coordinates. */
export const regionAndStreetFieldsOf = (detail: FreightAddress): FreightAddress => ({
  province: detail.province,
  provinceId: detail.provinceId,
  city: detail.city,
  cityId: detail.cityId,
  district: detail.district,
  districtId: detail.districtId,
  ...toStreetFields(detail.addressDetails ?? ''),
});
