import { AsyncStorage, cache } from '@/app/storage';

export type Choice = { name: string; code?: string | number; checked: boolean };
/** What a vehicle list can be narrowed to. */
export type Criteria = { carStateOptions: Choice[]; equipmentStateOptions: Choice[]; fleetNamesOptions: Choice[] };
export const noCriteria: Criteria = { carStateOptions: [], equipmentStateOptions: [], fleetNamesOptions: [] };

const checked = (choices: readonly Choice[]) => choices.filter((choice) => choice.checked);
export const namesOf = (choices: readonly Choice[]) => checked(choices).map(({ name }) => name);
export const codesOf = (choices: readonly Choice[]) => checked(choices).flatMap(({ code }) => code ?? []);
/** Names of all that is chosen: states of vehicles, of devices, then groups. */
export const summaryOf = (criteria: Criteria) =>
  [criteria.carStateOptions, criteria.equipmentStateOptions, criteria.fleetNamesOptions].flatMap(namesOf);

export const uncheckedOf = (choices: readonly Choice[]) => choices.map((choice) => ({ ...choice, checked: false }));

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
  try {
    const kept = JSON.parse(text ?? '') as Record<string, Choice[]>;
    const lists = [kept.carStateOptionsHistory, kept.equipmentStateOptionsHistory, kept.fleetNamesOptionsHistory];
    if (!lists.every(Array.isArray)) return undefined;
    const [carStateOptions, equipmentStateOptions, fleetNamesOptions] = lists;
    return { carStateOptions, equipmentStateOptions, fleetNamesOptions };
  } catch {
    return undefined;
  }
}
