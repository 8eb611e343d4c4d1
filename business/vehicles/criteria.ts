export type Choice = { name: string; code?: string | number; checked: boolean };
/** What a list of vehicles, or of what they have done, can be narrowed to. */
export type Criteria = { carStateOptions: Choice[]; equipmentStateOptions: Choice[]; fleetNamesOptions: Choice[] };

declare module '@/app/events' {
  interface BusEvents {
    /** Filters of cargo and of bills announce themselves by the same name, with fields of their own. */
    filterSearch: Partial<Criteria> & Record<string, unknown>;
  }
}

export const noCriteria: Criteria = { carStateOptions: [], equipmentStateOptions: [], fleetNamesOptions: [] };

const checked = (choices: readonly Choice[]) => choices.filter((choice) => choice.checked);
export const namesOf = (choices: readonly Choice[]) => checked(choices).map(({ name }) => name);
export const codesOf = (choices: readonly Choice[]) => checked(choices).flatMap(({ code }) => code ?? []);
/** Names of all that is chosen: states of vehicles, of devices, then groups. */
export const summaryOf = (criteria: Criteria) =>
  [criteria.carStateOptions, criteria.equipmentStateOptions, criteria.fleetNamesOptions].flatMap(namesOf);

/** Takes the options of a list that have come; what was chosen before stays. */
export const offering =
  (list: keyof Criteria, options: readonly Omit<Choice, 'checked'>[]) =>
  (now: Criteria): Criteria => {
    const chosen = namesOf(now[list]);
    return { ...now, [list]: options.map((option) => ({ ...option, checked: chosen.includes(option.name) })) };
  };

export const uncheckedOf = (choices: readonly Choice[]) => choices.map((choice) => ({ ...choice, checked: false }));
