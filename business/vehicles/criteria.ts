export type CriteriaOption = { name: string; code?: string | number; checked: boolean };
/** The options of a vehicle filter: the states of vehicles, the states of their devices, and the groups of vehicles. */
export type VehicleCriteria = {
  carStateOptions: CriteriaOption[];
  equipmentStateOptions: CriteriaOption[];
  fleetNamesOptions: CriteriaOption[];
};

declare module '@/app/events' {
  interface BusEvents {
    /** The filters for cargo and for bills send the same event, but with different fields. */
    filterSearch: Partial<VehicleCriteria> & Record<string, unknown>;
  }
}

export const emptyCriteria: VehicleCriteria = { carStateOptions: [], equipmentStateOptions: [], fleetNamesOptions: [] };

const checkedOptionsOf = (options: readonly CriteriaOption[]) => options.filter((option) => option.checked);
export const getSelectedNames = (options: readonly CriteriaOption[]) =>
  checkedOptionsOf(options).map(({ name }) => name);
export const getSelectedCodes = (options: readonly CriteriaOption[]) =>
  checkedOptionsOf(options).flatMap(({ code }) => code ?? []);
/** Returns the names of all selected options: first vehicle states, then device states, then groups. */
export const getAllSelectedNames = (criteria: VehicleCriteria) =>
  [criteria.carStateOptions, criteria.equipmentStateOptions, criteria.fleetNamesOptions].flatMap(getSelectedNames);

/** Adds the options of a list after they have loaded. Options that were already selected stay selected. */
export const createOptionsUpdater =
  (listKey: keyof VehicleCriteria, options: readonly Omit<CriteriaOption, 'checked'>[]) =>
  (previous: VehicleCriteria): VehicleCriteria => {
    const checkedNames = getSelectedNames(previous[listKey]);
    return {
      ...previous,
      [listKey]: options.map((option) => ({ ...option, checked: checkedNames.includes(option.name) })),
    };
  };

export const uncheckAll = (options: readonly CriteriaOption[]) =>
  options.map((option) => ({ ...option, checked: false }));
