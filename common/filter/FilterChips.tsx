/*
 * Shows a row of buttons, one for each filter section, whose labels tell what the list is
 * currently filtered by. An inactive section shows its title, an active one the text that
 * chipTextOf derives from its value. The buttons share one onPress and one isOpen, so a tap does
 * not tell the caller which section was pressed.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { joinNames } from '../data/joinNames';
import { ToolbarButton } from '../search/ToolbarButton';

import type { LoadedOptions } from './FilterSectionView';
import { isQuickRangeSelected } from './ranges';
import {
  type DateRange,
  type FilterSection,
  type FilterSections,
  isSectionActive,
  type SectionValues,
} from './sections';

type FilterChipsProps = {
  sections: FilterSections;
  /** The selection that the list is filtered by. */
  values: SectionValues;
  loadedOptions: Record<string, LoadedOptions>;
  isOpen: boolean;
  onPress: () => unknown;
};

function chipTextOf(section: FilterSection, value: SectionValues[string], loadedOptions: LoadedOptions = []) {
  if ('ranges' in section) {
    // The rest of the section carries flags such as addsOneDay. isQuickRangeSelected needs them
    // with each name to recognise the dates, just as in DatesContent. If no name matches, the two
    // dates themselves become the label.
    const { ranges, ...rangeOptions } = section;
    const { startTime, endTime } = value as DateRange;
    return (
      ranges.find((name) => isQuickRangeSelected({ ...rangeOptions, name }, value as DateRange)) ??
      `${startTime} 至 ${endTime}`
    );
  }
  // A text section shows its text. An amount section holds an object, so it falls back to the
  // title.
  if (!('options' in section)) return typeof value === 'string' ? value : section.title;
  // Until a section with a loader function has its options, loadedOptions is an empty list. No
  // name can then be found for the selected values, and the title is shown if joinNames returns an
  // empty text.
  const options = typeof section.options === 'function' ? loadedOptions : section.options;
  return joinNames(options.filter(({ val }) => (value as unknown[]).includes(val))) || section.title;
}

/** Shows a button for each section of a filter, labelled with the selection in that section. */
export const FilterChips = ({ sections, values, loadedOptions, isOpen, onPress }: FilterChipsProps) => (
  <View style={styles.bar}>
    {Object.entries(sections).map(([name, section]) => {
      const isActive = isSectionActive(section, values[name]);
      return (
        <ToolbarButton
          key={name}
          text={isActive ? chipTextOf(section, values[name], loadedOptions[name]) : section.title}
          showsIndicator
          isFiltered={isActive}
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
