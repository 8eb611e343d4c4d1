import type { LocationGeocodedAddress } from 'expo-location';

import { type Point, toWgs84 } from '../datum';
import type { Place } from '../places';

const noCodes = { provinceCode: '', cityCode: '', adCode: '' };

function toPlace(point: Point, address: LocationGeocodedAddress): Place {
  const { region, subregion, city, district, street, streetNumber, name } = address;
  const road = `${street ?? ''}${streetNumber ?? ''}`;
  return {
    ...point,
    name: name ?? road,
    street: road,
    province: region ?? city ?? '',
    city: city ?? subregion ?? region ?? '',
    area: district ?? '',
    ...noCodes,
  };
}

/** The phone's own names of places; many Android phones have none, and then nothing is found. */
export const geocoder = {
  async around(point: Point): Promise<Place[]> {
    try {
      const { reverseGeocodeAsync } = await import('expo-location');
      return (await reverseGeocodeAsync(toWgs84(point))).map((address) => toPlace(point, address));
    } catch {
      return [];
    }
  },

  async search(keyword: string, city: string): Promise<Place[]> {
    try {
      const { geocodeAsync } = await import('expo-location');
      const points = await geocodeAsync(`${city}${keyword}`);
      const found = await Promise.all(points.slice(0, 5).map(geocoder.around));
      return found.flatMap(([place]) => (place ? [{ ...place, name: keyword }] : []));
    } catch {
      return [];
    }
  },
};
