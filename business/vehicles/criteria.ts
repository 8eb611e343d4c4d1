export type CriteriaOption = { name: string; code?: string | number; checked: boolean };
/** The options of a vehicle filter: the states of vehicles, the states of their devices, and the groups of vehicles. */
export type Criteria = {
  carStateOptions: CriteriaOption[];
  equipmentStateOptions: CriteriaOption[];
  fleetNamesOptions: CriteriaOption[];
};

declare module '@/app/events' {
  interface BusEvents {
    /** The filters for cargo and for bills send the same event, but with different fields. */
    filterSearch: Partial<Criteria> & Record<string, unknown>;
  }
}

export const emptyCriteria: Criteria = { carStateOptions: [], equipmentStateOptions: [], fleetNamesOptions: [] };

const checked = (choices: readonly CriteriaOption[]) => choices.filter((choice) => choice.checked);
export const selectedNames = (choices: readonly CriteriaOption[]) => checked(choices).map(({ name }) => name);
export const selectedCodes = (choices: readonly CriteriaOption[]) => checked(choices).flatMap(({ code }) => code ?? []);
/** Returns the names of all selected options: first vehicle states, then device states, then groups. */
export const allSelectedNames = (criteria: Criteria) =>
  [criteria.carStateOptions, criteria.equipmentStateOptions, criteria.fleetNamesOptions].flatMap(selectedNames);

/** Adds the options of a list after they have loaded. Options that were already selected stay selected. */
export const withLoadedOptions =
  (list: keyof Criteria, options: readonly Omit<CriteriaOption, 'checked'>[]) =>
  (now: Criteria): Criteria => {
    const chosen = selectedNames(now[list]);
    return { ...now, [list]: options.map((option) => ({ ...option, checked: chosen.includes(option.name) })) };
  };

export const uncheckAll = (choices: readonly CriteriaOption[]) =>
  choices.map((choice) => ({ ...choice, checked: false }));
