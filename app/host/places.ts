import type { Point } from './datum';

/** A place with its coordinates as Chinese maps have them. */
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
export type Region = Pick<Place, 'province' | 'city' | 'area'>;

export type PlaceQuery = { keyword: string; city?: string };

/** What finds them is loaded when it is first needed; without a network nothing is found. */
const finder = () => import('./placeSearch').catch(() => undefined);

/** Names of places: from the place service of the build settings, else from the phone. */
export const places = {
  search: async (wanted: PlaceQuery): Promise<Place[]> => (await (await finder())?.search(wanted)) ?? [],
  /** The place at a point, then what lies around it; empty where nothing can name it. */
  around: async (point: Point): Promise<Place[]> => (await (await finder())?.around(point)) ?? [],
};
