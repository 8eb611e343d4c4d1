/*
 * Collects filter choices from two places, the search fields in the bar and a drawer, and reports
 * both through one `onChange`. The choices in the drawer first live in local state and go to the
 * parent only on submit or reset.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import {
  emptySourceFilterSelection,
  PlaceSearchFields,
  SourceFilterGroups,
  useSourceFilterOptions,
} from '@/business/source';
import { QVFilter, SearchBtn } from '@/common';

export type SourceFilter = {
  truckLengthIds: string[];
  truckTypeIds: string[];
  /** The selected loading day, a value of `loadingDayOptions`. It becomes a date only when the list is requested. */
  loadingDayCode?: number;
  startAddress: string;
  endAddress: string;
};

/**
 * Each call carries only the fields that changed, so the parent has to merge them into its filter
 * rather than replace it.
 */
type SourceHallFilterBarProps = { onChange: (changes: Partial<SourceFilter>) => void };

/** Filters the sources by place as the user types, and by the choices in the drawer after a tap on "确定". */
export function SourceHallFilterBar({ onChange }: SourceHallFilterBarProps) {
  const options = useSourceFilterOptions();
  const [selection, setSelection] = useState(emptySourceFilterSelection);
  const [isOpen, setIsOpen] = useState(false);
  // Takes the selection as an argument because `selection` keeps its old value until the next
  // render, so a reset couldn't read the emptied state here.
  function applySelection(newSelection: typeof selection) {
    setSelection(newSelection);
    setIsOpen(false);
    // `loadingDayCode` is passed even when undefined, so that merging the changes clears an
    // earlier day.
    onChange({
      truckLengthIds: newSelection.lengths,
      truckTypeIds: newSelection.types,
      loadingDayCode: newSelection.loadingDayCode,
    });
  }

  // Counts the kinds of filter in use, not the single choices: two lengths, one type and no day
  // give [2, 1, undefined], which is shown as 2.
  const selectedFilterCount = [selection.lengths.length, selection.types.length, selection.loadingDayCode].filter(
    Boolean,
  ).length;
  return (
    <View style={styles.bar}>
      <PlaceSearchFields onPlacesChange={onChange} />
      <SearchBtn onSearch={() => setIsOpen(!isOpen)} visible={isOpen} filterNumber={selectedFilterCount} isBtnIcon />
      <QVFilter
        visible={isOpen}
        changeVisible={() => setIsOpen(false)}
        submit={() => applySelection(selection)}
        reset={() => applySelection(emptySourceFilterSelection)}
      >
        <SourceFilterGroups options={options} selection={selection} onChange={setSelection} />
      </QVFilter>
    </View>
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
