import type { Place } from '../places';

/** Browsers have no geocoder. */
export const geocoder = {
  findNearby: async (): Promise<Place[]> => [],
  search: async (): Promise<Place[]> => [],
};
