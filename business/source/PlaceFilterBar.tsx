import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SearchFilterBar } from '@/common';
import type { FilterChoices, FilterSections } from '@/common/filter/sections';

import { type Places, TypedPlaces } from './TypedPlaces';

type PlaceFilterBarProps<Sections extends FilterSections> = {
  sections: Sections;
  /** "重置" asks for the list at once. */
  resetApplies?: boolean;
  /** Marks that were not confirmed are sent with typed places, too. */
  placesSendMarks?: boolean;
  onPlaces: (places: Places) => unknown;
  onFilter: (choices: FilterChoices<Sections>) => unknown;
};

/** From where to where, which counts while it is typed, and a filter, which counts after "确定". */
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
