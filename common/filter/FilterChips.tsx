import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { joinedNames } from '../data/joinedNames';
import { FilterToggle } from '../search/FilterToggle';

import { isRange } from './ranges';
import type { LoadedOptions } from './SectionOf';
import { type DateRange, type FilterSection, type FilterSections, type HeldChoices, isUsed } from './sections';

type FilterChipsProps = {
  sections: FilterSections;
  /** The choices that the list is filtered by. */
  choices: HeldChoices;
  loaded: Record<string, LoadedOptions>;
  isOpen: boolean;
  onPress: () => unknown;
};

function textOf(section: FilterSection, held: HeldChoices[string], loaded: LoadedOptions = []) {
  if ('ranges' in section) {
    const { ranges, ...kind } = section;
    const { startTime, endTime } = held as DateRange;
    return ranges.find((name) => isRange({ ...kind, name }, held as DateRange)) ?? `${startTime} 至 ${endTime}`;
  }
  if (!('options' in section)) return typeof held === 'string' ? held : section.title;
  const options = typeof section.options === 'function' ? loaded : section.options;
  return joinedNames(options.filter(({ val }) => (held as unknown[]).includes(val))) || section.title;
}

/** Shows a button for each section of a filter, labelled with the selection in that section. */
export const FilterChips = ({ sections, choices, loaded, isOpen, onPress }: FilterChipsProps) => (
  <View style={styles.bar}>
    {Object.entries(sections).map(([name, section]) => {
      const inUse = isUsed(section, choices[name]);
      return (
        <FilterToggle
          key={name}
          text={inUse ? textOf(section, choices[name], loaded[name]) : section.title}
          marked
          inUse={inUse}
          open={isOpen}
          onPress={onPress}
          style={styles.chip}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  chip: { flexShrink: 1, marginLeft: 0 },
});
