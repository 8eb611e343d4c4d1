import type { Place } from '../places';

/** A browser knows no names of places. */
export const geocoder = {
  around: async (): Promise<Place[]> => [],
  search: async (): Promise<Place[]> => [],
};
