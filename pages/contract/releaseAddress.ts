import { settings } from '@/app/config';
import type { HostEvents } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';

/** A place from the search suggestions, the phone's location or the history. */
export type SuggestedPlace = {
  province?: string;
  city?: string;
  area?: string;
  street?: string;
  name?: string;
  longitude?: number | string;
  latitude?: number | string;
};

const storageKey = cache.ADDRESS_SEARCH_LIST_RELEASE_SOURCE;

/** Parses the stored history. Returns an empty list if the value isn't a JSON array. */
export function parseHistory(storedValue: unknown): SuggestedPlace[] {
  try {
    const list: unknown = typeof storedValue === 'string' ? JSON.parse(storedValue) : storedValue;
    return Array.isArray(list) ? (list as SuggestedPlace[]) : [];
  } catch {
    return [];
  }
}
export const loadHistory = async () => parseHistory(await AsyncStorage.getItem<unknown>(storageKey));
export const clearHistory = () => AsyncStorage.setItem(storageKey, '[]');

/** Adds a place to the end of the history. Each street is kept only once. */
export async function addToHistory(place: SuggestedPlace) {
  const otherPlaces = (await loadHistory()).filter(({ street }) => street !== place.street);
  await AsyncStorage.setItem(storageKey, JSON.stringify([...otherPlaces, place]));
}

/** Returns the link that opens the address map at the given place. */
export function toMapLink({ province = '', city = '', area = '', longitude = '', latitude = '' }: SuggestedPlace) {
  const fields = { type: '详细地址', province, city, area, lon: longitude, lat: latitude };
  const queryParams = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `qvor://${settings.linkHost}/app/goods/choose_address?${queryParams.join('&')}`;
}

/** Converts a place that was confirmed on the map into the format that the calling page expects. */
export const toFormAddress = ({ province, city, area, lon, lat, name }: HostEvents['map_position']) => ({
  province,
  city,
  district: area,
  addressDetails: name,
  lgt: lon,
  lat,
  name,
});
