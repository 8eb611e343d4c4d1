import { requireOptionalNativeModule } from 'expo';
import type * as Location from 'expo-location';

import { type Point, toWgs84 } from '../datum';
import type { Place } from '../places';

const noRegionCodes = { provinceCode: '', cityCode: '', adCode: '' };

function toPlace(point: Point, address: Location.LocationGeocodedAddress): Place {
  const { region, subregion, city, district, street, streetNumber, name } = address;
  const streetAddress = `${street ?? ''}${streetNumber ?? ''}`;
  return {
    ...point,
    name: name ?? streetAddress,
    street: streetAddress,
    province: region ?? city ?? '',
    city: city ?? subregion ?? region ?? '',
    area: district ?? '',
    ...noRegionCodes,
  };
}

type Geocoder = Pick<typeof Location, 'geocodeAsync' | 'reverseGeocodeAsync'>;

/**
 * Android uses our own module in modules/position, because the geocoder in expo-location never returns if the phone's
 * geocoder can't reach its server.
 */
const loadGeocoder = async (): Promise<Geocoder> =>
  requireOptionalNativeModule<Geocoder>('SystemPosition') ?? (await import('expo-location'));

/**
 * Finds places with the phone's own geocoder. Returns no places if the phone has no geocoder, as is the case on many
 * Android phones.
 */
export const geocoder = {
  async findNearby(point: Point): Promise<Place[]> {
    try {
      return (await (await loadGeocoder()).reverseGeocodeAsync(toWgs84(point))).map((address) =>
        toPlace(point, address),
      );
    } catch {
      return [];
    }
  },

  async search(keyword: string, city: string): Promise<Place[]> {
    try {
      const points = await (await loadGeocoder()).geocodeAsync(`${city}${keyword}`);
      const placeLists = await Promise.all(points.slice(0, 5).map(geocoder.findNearby));
      return placeLists.flatMap(([place]) => (place ? [{ ...place, name: keyword }] : []));
    } catch {
      return [];
    }
  },
};
