import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVFilter, SearchBtn } from '@/common';
import { SearchField } from '@/common/search/SearchField';
import { loadingRange, noMarks, SourceFilterGroups, useSourceOptions } from '@/common/source';
import { Picture } from '@/images';

export type SourceWanted = {
  truckLengthIds: string[];
  truckTypeIds: string[];
  startTime: string;
  endTime: string;
  startAddress: string;
  endAddress: string;
};

type Places = Pick<SourceWanted, 'startAddress' | 'endAddress'>;
type SourceHallFilterBarProps = { onChange: (wanted: Partial<SourceWanted>) => void };

const pause = 300;
const fields = [
  { name: 'startAddress', placeholder: '装货地', dot: Colors.success3 },
  { name: 'endAddress', placeholder: '卸货地', dot: Colors.danger4 },
] as const;

/** The places apply while they are typed, the marks of the drawer with "确定". */
export function SourceHallFilterBar({ onChange }: SourceHallFilterBarProps) {
  const options = useSourceOptions();
  const [places, setPlaces] = useState<Places>({ startAddress: '', endAddress: '' });
  const [marks, setMarks] = useState(noMarks);
  const [isOpen, setIsOpen] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function type(typed: Partial<Places>, wait = pause) {
    const now = { ...places, ...typed };
    setPlaces(now);
    clearTimeout(timer.current);
    const wanted = { startAddress: now.startAddress.trim(), endAddress: now.endAddress.trim() };
    if (wait) timer.current = setTimeout(() => onChange(wanted), wait);
    else onChange(wanted);
  }
  function apply(wanted: typeof marks) {
    setMarks(wanted);
    setIsOpen(false);
    onChange({ truckLengthIds: wanted.lengths, truckTypeIds: wanted.types, ...loadingRange(wanted.day) });
  }

  const used = [marks.lengths.length, marks.types.length, marks.day].filter(Boolean).length;
  return (
    <View style={styles.bar}>
      {fields.map(({ name, placeholder, dot }, position) => (
        <View key={name} style={styles.place}>
          {position ? <Picture name="iconLineRight" size={px2dp(28)} style={styles.arrow} /> : null}
          <SearchField
            icon={null}
            placeholder={placeholder}
            value={places[name]}
            onChangeText={(text) => type({ [name]: text })}
            onClear={() => type({ [name]: '' }, 0)}
            style={styles.field}
          />
          <View style={[styles.dot, { backgroundColor: dot }, position > 0 && styles.secondDot]} />
        </View>
      ))}
      <SearchBtn onSearch={() => setIsOpen(!isOpen)} visible={isOpen} filterNumber={used} isBtnIcon />
      <QVFilter
        visible={isOpen}
        changeVisible={() => setIsOpen(false)}
        submit={() => apply(marks)}
        reset={() => apply(noMarks)}
      >
        <SourceFilterGroups options={options} marks={marks} onChange={setMarks} />
      </QVFilter>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(24),
    paddingVertical: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  arrow: { marginHorizontal: px2dp(8) },
  field: { paddingLeft: px2dp(44) },
  dot: { position: 'absolute', left: px2dp(20), width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7) },
  secondDot: { left: px2dp(64) },
});
