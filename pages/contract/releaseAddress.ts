import { settings } from '@/app/config';
import type { HostEvents } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

/** A place as suggestions, the phone's position and the history give it. */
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

/** The list is kept as text; what is no list counts as none. */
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

/** The newest last; a street is there once. */
export async function keepPlace(place: FoundPlace) {
  const others = (await chosenPlaces()).filter(({ street }) => street !== place.street);
  await AsyncStorage.setItem(key, JSON.stringify([...others, place]));
}

/** Opens the phone's address map at a place. */
export function mapLink({ province = '', city = '', area = '', longitude = '', latitude = '' }: FoundPlace) {
  const fields = { type: '详细地址', province, city, area, lon: longitude, lat: latitude };
  const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `qvor://${settings.linkHost}/app/goods/choose_address?${query.join('&')}`;
}

/** What the map has confirmed, as the form that asked takes it. */
export const addressOf = ({ province, city, area, lon, lat, name }: HostEvents['map_position']) => ({
  province,
  city,
  district: area,
  addressDetails: name,
  lgt: lon,
  lat,
  name,
});
