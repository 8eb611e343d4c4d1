import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchFilterBar } from '@/common';
import type { FilterChoices, FilterSections } from '@/common/filter/sections';

import { type Places, TypedPlaces } from './TypedPlaces';

type PlaceFilterBarProps<Sections extends FilterSections> = {
  sections: Sections;
  /** Whether "重置" reloads the list immediately. */
  resetApplies?: boolean;
  /** Whether typing a place also applies options that are selected in the filter, but not confirmed yet. */
  placesSendMarks?: boolean;
  onPlaces: (places: Places) => unknown;
  onFilter: (choices: FilterChoices<Sections>) => unknown;
};

/** Fields for start and destination, which apply as the user types, and a filter, which applies after "确定". */
export function PlaceFilterBar<const Sections extends FilterSections>({
  placesSendMarks = false,
  onPlaces,
  onFilter,
  ...filter
}: PlaceFilterBarProps<Sections>) {
  return (
    <SearchFilterBar
      {...filter}
      counts={placesSendMarks ? 'marks' : 'asked'}
      onChange={(_, choices) => onFilter(choices)}
      renderBar={(filterButton, ask) => (
        <View style={styles.bar}>
          <TypedPlaces
            onPlaces={(places, isEmptied) => {
              onPlaces(places);
              if (placesSendMarks && !isEmptied) ask();
            }}
          />
          {filterButton}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    backgroundColor: Colors.fill1,
  },
});
