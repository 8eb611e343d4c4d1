import { loadingDays, type SourceOptions, type SourceSelection } from '@/business/source';

const dayName = (day?: number) => loadingDays.find(({ val }) => val === day)?.name;

/**
 * Returns the names of the selected values that the filter bar shows: vehicle lengths, vehicle types and the loading
 * day, but not the goods types.
 */
export function chipsOf({ lengths, types, day }: SourceSelection, options: SourceOptions) {
  const named = (ids: string[], of: keyof SourceOptions) =>
    options[of].filter(({ id }) => ids.includes(id)).map(({ name }) => name);
  return [...named(lengths, 'lengths'), ...named(types, 'types'), dayName(day) ?? ''].filter(Boolean);
}

/**
 * Removes the value that the user has tapped in the filter bar. The bar passes only the value's name, so if a vehicle
 * length and a vehicle type have the same name, both are removed.
 */
export function withoutName(name: string, marks: SourceSelection, options: SourceOptions): SourceSelection {
  const others = (ids: string[], of: keyof SourceOptions) =>
    ids.filter((id) => options[of].find((option) => option.id === id)?.name !== name);
  return {
    ...marks,
    lengths: others(marks.lengths, 'lengths'),
    types: others(marks.types, 'types'),
    day: dayName(marks.day) === name ? undefined : marks.day,
  };
}
