import { settings } from '@/app/config';
import type { HostEvents } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

/** A place from the search suggestions, the phone's location or the history. */
export type FoundPlace = {
  province?: string;
  city?: string;
  area?: string;
  street?: string;
  name?: string;
  longitude?: number | string;
  latitude?: number | string;
};

const key = cache.ADDRESS_SEARCH_LIST_RELEASE_SOURCE;

/** Parses the stored history. Returns an empty list if the value isn't a JSON array. */
export function placesIn(stored: unknown): FoundPlace[] {
  try {
    const list: unknown = typeof stored === 'string' ? JSON.parse(stored) : stored;
    return Array.isArray(list) ? (list as FoundPlace[]) : [];
  } catch {
    return [];
  }
}
export const chosenPlaces = async () => placesIn(await AsyncStorage.getItem<unknown>(key));
export const forgetPlaces = () => AsyncStorage.setItem(key, '[]');

/** Adds a place to the end of the history. Each street is kept only once. */
export async function keepPlace(place: FoundPlace) {
  const others = (await chosenPlaces()).filter(({ street }) => street !== place.street);
  await AsyncStorage.setItem(key, JSON.stringify([...others, place]));
}

/** Returns the link that opens the address map at the given place. */
export function mapLink({ province = '', city = '', area = '', longitude = '', latitude = '' }: FoundPlace) {
  const fields = { type: '详细地址', province, city, area, lon: longitude, lat: latitude };
  const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `qvor://${settings.linkHost}/app/goods/choose_address?${query.join('&')}`;
}

/** Converts a place that was confirmed on the map into the format that the calling page expects. */
export const addressOf = ({ province, city, area, lon, lat, name }: HostEvents['map_position']) => ({
  province,
  city,
  district: area,
  addressDetails: name,
  lgt: lon,
  lat,
  name,
});
