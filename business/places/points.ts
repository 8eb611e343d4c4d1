import type { Place } from '@/app/host';

/** A place on the map, with the fields that addresses have. */
export type PointAddress = Place & {
  lat: number;
  lgt: number;
  provinceId: string;
  cityId: string;
  district: string;
  districtId: string;
  addressDetails: string;
};

export const toPointAddress = (place: Place): PointAddress => ({
  ...place,
  lat: place.latitude,
  lgt: place.longitude,
  provinceId: place.provinceCode,
  cityId: place.cityCode,
  district: place.area,
  districtId: place.adCode,
  // A place without a street can only be described by its name.
  addressDetails: place.street || place.name,
});

/** Several places on a map can have the same position, so their names are compared, too. */
export const isSamePlace = (a?: Place, b?: Place) =>
  Boolean(a && b) && a?.longitude === b?.longitude && a?.name === b?.name;
