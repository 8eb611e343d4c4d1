import { AsyncStorage, cache } from '@/app/storage';
import { parseRecord } from '@/app/utils/parseRecord';
import type { Criteria, CriteriaOption } from '@/business/vehicles';

/**
 * Saves the manager's favourite selection for the vehicle filter as a JSON string inside JSON, because users' phones
 * already store it in this format.
 */
export const keepFavourite = (criteria: Criteria) =>
  AsyncStorage.setItem(
    cache.FLEET_SEARCH_HISTORY,
    JSON.stringify({
      carStateOptionsHistory: criteria.carStateOptions,
      equipmentStateOptionsHistory: criteria.equipmentStateOptions,
      fleetNamesOptionsHistory: criteria.fleetNamesOptions,
    }),
  );

/** Loads the favourite selection. Returns undefined if there is none or if the saved data is invalid. */
export async function loadFavourite(): Promise<Criteria | undefined> {
  const text = await AsyncStorage.getItem<string>(cache.FLEET_SEARCH_HISTORY);
  const kept = parseRecord<Record<string, CriteriaOption[]>>(text) ?? {};
  const lists = [kept.carStateOptionsHistory, kept.equipmentStateOptionsHistory, kept.fleetNamesOptionsHistory];
  if (!lists.every(Array.isArray)) return undefined;
  const [carStateOptions, equipmentStateOptions, fleetNamesOptions] = lists;
  return { carStateOptions, equipmentStateOptions, fleetNamesOptions };
}
