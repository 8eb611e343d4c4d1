import { loadingDayOptions, type SourceFilterOptions, type SourceFilterSelection } from '@/business/source';

const dayNameOf = (loadingDayCode?: number) => loadingDayOptions.find(({ val }) => val === loadingDayCode)?.name;

/**
 * Returns the names of the selected values that the filter bar shows: vehicle lengths, vehicle types and the loading
 * day, but not the goods types.
 */
export function chipNamesOf({ lengths, types, loadingDayCode }: SourceFilterSelection, options: SourceFilterOptions) {
  const namesOf = (ids: string[], group: keyof SourceFilterOptions) =>
    options[group].filter(({ id }) => ids.includes(id)).map(({ name }) => name);
  return [...namesOf(lengths, 'lengths'), ...namesOf(types, 'types'), dayNameOf(loadingDayCode) ?? ''].filter(Boolean);
}

/**
 * Removes the value that the user has tapped in the filter bar. The bar passes only the value's name, so if a vehicle
 * length and a vehicle type have the same name, both are removed.
 */
export function deselectByName(
  name: string,
  selection: SourceFilterSelection,
  options: SourceFilterOptions,
): SourceFilterSelection {
  const withoutMatches = (ids: string[], group: keyof SourceFilterOptions) =>
    ids.filter((id) => options[group].find((option) => option.id === id)?.name !== name);
  return {
    ...selection,
    lengths: withoutMatches(selection.lengths, 'lengths'),
    types: withoutMatches(selection.types, 'types'),
    loadingDayCode: dayNameOf(selection.loadingDayCode) === name ? undefined : selection.loadingDayCode,
  };
}
