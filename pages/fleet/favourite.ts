import { AsyncStorage, cache } from '@/app/storage';
import { parseRecord } from '@/app/utils/parseRecord';
import type { Choice, Criteria } from '@/business/vehicles';

/** Keeps the favourite as text within the stored value, as phones have it already. */
export const keepFavourite = (criteria: Criteria) =>
  AsyncStorage.setItem(
    cache.FLEET_SEARCH_HISTORY,
    JSON.stringify({
      carStateOptionsHistory: criteria.carStateOptions,
      equipmentStateOptionsHistory: criteria.equipmentStateOptions,
      fleetNamesOptionsHistory: criteria.fleetNamesOptions,
    }),
  );

/** The favourite that was kept; whatever is not one counts as none. */
export async function loadFavourite(): Promise<Criteria | undefined> {
  const text = await AsyncStorage.getItem<string>(cache.FLEET_SEARCH_HISTORY);
  const kept = parseRecord<Record<string, Choice[]>>(text) ?? {};
  const lists = [kept.carStateOptionsHistory, kept.equipmentStateOptionsHistory, kept.fleetNamesOptionsHistory];
  if (!lists.every(Array.isArray)) return undefined;
  const [carStateOptions, equipmentStateOptions, fleetNamesOptions] = lists;
  return { carStateOptions, equipmentStateOptions, fleetNamesOptions };
}
