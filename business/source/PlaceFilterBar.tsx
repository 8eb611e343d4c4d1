import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchFilterBar } from '@/common';
import type { FilterSections, FilterSelection } from '@/common/filter/sections';

import { PlaceSearchFields, type SearchedPlaces } from './PlaceSearchFields';

type PlaceFilterBarProps<Sections extends FilterSections> = {
  sections: Sections;
  /** Whether "重置" reloads the list immediately. */
  submitOnReset?: boolean;
  /** Whether typing a place also applies options that are selected in the filter, but not confirmed yet. */
  typingAppliesFilter?: boolean;
  onPlacesChange: (places: SearchedPlaces) => unknown;
  onFilterChange: (selection: FilterSelection<Sections>) => unknown;
};

/** Fields for start and destination, which apply as the user types, and a filter, which applies after "确定". */
export function PlaceFilterBar<const Sections extends FilterSections>({
  typingAppliesFilter = false,
  onPlacesChange,
  onFilterChange,
  ...filterProps
}: PlaceFilterBarProps<Sections>) {
  return (
    <SearchFilterBar
      {...filterProps}
      countedSections={typingAppliesFilter ? 'selected' : 'requested'}
      onChange={(_, selection) => onFilterChange(selection)}
      renderBar={(filterButton, requestList) => (
        <View style={styles.bar}>
          <PlaceSearchFields
            onPlacesChange={(places, wasPlaceCleared) => {
              onPlacesChange(places);
              if (typingAppliesFilter && !wasPlaceCleared) requestList();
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
