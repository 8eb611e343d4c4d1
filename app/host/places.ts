import type { Point } from './datum';

/** A place with the coordinates that Chinese maps use (GCJ-02). */
export type Place = Point & {
  name: string;
  street: string;
  province: string;
  provinceCode: string;
  city: string;
  cityCode: string;
  area: string;
  adCode: string;
};

export type RegionCodes = { provinceId?: string | number; cityId?: string | number; districtId?: string | number };
export type RegionNames = Pick<Place, 'province' | 'city' | 'area'>;

export type PlaceQuery = { keyword: string; city?: string };

/** The search code is loaded when it is first needed. Without a network, nothing is found. */
const loadPlaceSearch = () => import('./placeSearch').catch(() => undefined);

/** Finds places with the place service from the build settings, or with the phone's geocoder if there is none. */
export const places = {
  search: async (query: PlaceQuery): Promise<Place[]> => (await (await loadPlaceSearch())?.search(query)) ?? [],
  /** Returns the place at a point, then the places around it. The list is empty if no names are known. */
  findNearby: async (point: Point): Promise<Place[]> => (await (await loadPlaceSearch())?.findNearby(point)) ?? [],
};
