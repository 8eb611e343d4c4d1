import type { PickedAddress } from '@/business/customers';
import type { FreightAddress } from '@/business/freight';

/** Ids of regions as the platform knows them. */
export type RegionIds = { provinceId?: string; cityId?: string; districtId?: string };

/** What an address of a form takes over from a picked one; the platform's own region ids count most. */
export const fieldsOf = (picked: PickedAddress, ids?: RegionIds | null): FreightAddress => ({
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

/** Whether an address was only confirmed, so that it keeps its point of the map. */
export const isSamePlace = (one: FreightAddress, other: FreightAddress) =>
  (['provinceId', 'cityId', 'districtId', 'addressDetails'] as const).every(
    (field) => (one[field] ?? '') === (other[field] ?? ''),
  );

/** A typed street is no longer the place that was picked, whose point and id go. */
export const streetFieldsOf = (addressDetails: string): FreightAddress => ({
  addressDetails,
  addressAlias: '',
  addressId: '',
  lat: '',
  lgt: '',
});

/** A region and perhaps a street, without coordinates. */
export const regionFieldsOf = (detail: FreightAddress): FreightAddress => ({
  province: detail.province,
  provinceId: detail.provinceId,
  city: detail.city,
  cityId: detail.cityId,
  district: detail.district,
  districtId: detail.districtId,
  ...streetFieldsOf(detail.addressDetails ?? ''),
});
