import type { Place } from '@/app/host';

/** A place of the map with the fields that addresses have. */
export type PointAddress = Place & {
  lat: number;
  lgt: number;
  provinceId: string;
  cityId: string;
  district: string;
  districtId: string;
  addressDetails: string;
};

export const completedPoint = (place: Place): PointAddress => ({
  ...place,
  lat: place.latitude,
  lgt: place.longitude,
  provinceId: place.provinceCode,
  cityId: place.cityCode,
  district: place.area,
  districtId: place.adCode,
  // Only its name tells of a place that lies at no street.
  addressDetails: place.street || place.name,
});

/** Many points of a map lie at one place; its name tells them apart. */
export const isSamePoint = (one?: Place, other?: Place) =>
  Boolean(one && other) && one?.longitude === other?.longitude && one?.name === other?.name;
