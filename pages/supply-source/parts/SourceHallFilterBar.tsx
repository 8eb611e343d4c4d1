import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { emptySourceSelection, PlaceSearchFields, SourceFilterGroups, useSourceOptions } from '@/business/source';
import { QVFilter, SearchBtn } from '@/common';

export type SourceWanted = {
  truckLengthIds: string[];
  truckTypeIds: string[];
  /** The loading day, as a number of days from today. It becomes a date only when the list is requested. */
  day?: number;
  startAddress: string;
  endAddress: string;
};

type SourceHallFilterBarProps = { onChange: (wanted: Partial<SourceWanted>) => void };

/** Filters the sources by place as the user types, and by the choices in the drawer after a tap on "确定". */
export function SourceHallFilterBar({ onChange }: SourceHallFilterBarProps) {
  const options = useSourceOptions();
  const [marks, setMarks] = useState(emptySourceSelection);
  const [isOpen, setIsOpen] = useState(false);
  function apply(wanted: typeof marks) {
    setMarks(wanted);
    setIsOpen(false);
    onChange({ truckLengthIds: wanted.lengths, truckTypeIds: wanted.types, day: wanted.day });
  }

  const used = [marks.lengths.length, marks.types.length, marks.day].filter(Boolean).length;
  return (
    <View style={styles.bar}>
      <PlaceSearchFields onPlacesChange={onChange} />
      <SearchBtn onSearch={() => setIsOpen(!isOpen)} visible={isOpen} filterNumber={used} isBtnIcon />
      <QVFilter
        visible={isOpen}
        changeVisible={() => setIsOpen(false)}
        submit={() => apply(marks)}
        reset={() => apply(emptySourceSelection)}
      >
        <SourceFilterGroups options={options} selection={marks} onChange={setMarks} />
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
