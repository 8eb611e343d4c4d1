import { AsyncStorage, cache } from '@/app/storage';
import { parseRecord } from '@/app/utils/parseRecord';
import type { CriteriaOption, VehicleCriteria } from '@/business/vehicles';

/**
 * Saves the manager's favourite selection for the vehicle filter as a JSON string inside JSON, because users' phones
 * already store it in this format.
 */
export const saveFavouriteCriteria = (criteria: VehicleCriteria) =>
  AsyncStorage.setItem(
    cache.FLEET_SEARCH_HISTORY,
    JSON.stringify({
      carStateOptionsHistory: criteria.carStateOptions,
      equipmentStateOptionsHistory: criteria.equipmentStateOptions,
      fleetNamesOptionsHistory: criteria.fleetNamesOptions,
    }),
  );

/** Loads the favourite selection. Returns undefined if there is none or if the saved data is invalid. */
export async function loadFavouriteCriteria(): Promise<VehicleCriteria | undefined> {
  const json = await AsyncStorage.getItem<string>(cache.FLEET_SEARCH_HISTORY);
  const savedOptions = parseRecord<Record<string, CriteriaOption[]>>(json) ?? {};
  const optionLists = [
    savedOptions.carStateOptionsHistory,
    savedOptions.equipmentStateOptionsHistory,
    savedOptions.fleetNamesOptionsHistory,
  ];
  if (!optionLists.every(Array.isArray)) return undefined;
  const [carStateOptions, equipmentStateOptions, fleetNamesOptions] = optionLists;
  return { carStateOptions, equipmentStateOptions, fleetNamesOptions };
}
