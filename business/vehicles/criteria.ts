export type Choice = { name: string; code?: string | number; checked: boolean };
/** The options of a vehicle filter: the states of vehicles, the states of their devices, and the groups of vehicles. */
export type Criteria = { carStateOptions: Choice[]; equipmentStateOptions: Choice[]; fleetNamesOptions: Choice[] };

declare module '@/app/events' {
  interface BusEvents {
    /** The filters for cargo and for bills send the same event, but with different fields. */
    filterSearch: Partial<Criteria> & Record<string, unknown>;
  }
}

export const noCriteria: Criteria = { carStateOptions: [], equipmentStateOptions: [], fleetNamesOptions: [] };

const checked = (choices: readonly Choice[]) => choices.filter((choice) => choice.checked);
export const namesOf = (choices: readonly Choice[]) => checked(choices).map(({ name }) => name);
export const codesOf = (choices: readonly Choice[]) => checked(choices).flatMap(({ code }) => code ?? []);
/** Returns the names of all selected options: first vehicle states, then device states, then groups. */
export const summaryOf = (criteria: Criteria) =>
  [criteria.carStateOptions, criteria.equipmentStateOptions, criteria.fleetNamesOptions].flatMap(namesOf);

/** Adds the options of a list after they have loaded. Options that were already selected stay selected. */
export const offering =
  (list: keyof Criteria, options: readonly Omit<Choice, 'checked'>[]) =>
  (now: Criteria): Criteria => {
    const chosen = namesOf(now[list]);
    return { ...now, [list]: options.map((option) => ({ ...option, checked: chosen.includes(option.name) })) };
  };

export const uncheckedOf = (choices: readonly Choice[]) => choices.map((choice) => ({ ...choice, checked: false }));
