/*
 * Puts two place inputs and a filter button in one bar. Typed places are merged in a ref and reach
 * `onPlaces` through a timer, while confirmed choices go straight to `onFilter`. Neither the
 * places nor the timer is shown on screen, so refs hold them and typing causes no render here.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { SearchFilterBar } from '../filter/SearchFilterBar';
import type { FilterChoices, FilterSections } from '../filter/sections';

import { SourcePlaceInputs } from './SourcePlaceInputs';

export type Places = { startAddress: string; endAddress: string };

type PlaceFilterBarProps<Sections extends FilterSections> = {
  sections: Sections;
  /** "重置" asks for the list at once. */
  resetApplies?: boolean;
  onPlaces: (places: Places) => unknown;
  onFilter: (choices: FilterChoices<Sections>) => unknown;
};

/**
 * In milliseconds.
 */
const pause = 300;

/** From where to where, which counts while it is typed, and a filter, which counts after "确定". */
export function PlaceFilterBar<const Sections extends FilterSections>({
  onPlaces,
  onFilter,
  ...filter
}: PlaceFilterBarProps<Sections>) {
  // Each input reports only its own text, so the other one has to be remembered to report both.
  const places = useRef<Places>({ startAddress: '', endAddress: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting report when the bar is unmounted.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Each change restarts the wait: letters typed at 0 and 200 ms lead to one report at about 500
  // ms. Emptying a field also cancels the waiting report and sends the new one without the pause.
  // A field with just a space still waits and is then reported as ''.
  function type(typed: Partial<Places>) {
    const now = { ...places.current, ...typed };
    places.current = now;
    clearTimeout(timer.current);
    // An emptied field has nothing to wait for.
    const wait = Object.values(typed).some(Boolean) ? pause : 0;
    // Only the reported texts are trimmed; the ref keeps them as typed.
    const tell = () => onPlaces({ startAddress: now.startAddress.trim(), endAddress: now.endAddress.trim() });
    timer.current = setTimeout(tell, wait);
  }
  return (
    <SearchFilterBar
      keepsMarks
      {...filter}
      onChange={(_, choices) => onFilter(choices)}
      renderBar={(filterKey) => (
        <View style={styles.bar}>
          <SourcePlaceInputs
            onChangeStart={(startAddress) => type({ startAddress })}
            onChangeEnd={(endAddress) => type({ endAddress })}
          />
          {filterKey}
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
