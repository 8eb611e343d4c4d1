/*
 * Puts a two-part switch in the place of QVHeader's title, with the slot for stale notices right
 * below the bar. It keeps no state: a tap reports the index through `onChange`, and the selection
 * moves once the parent passes a new `cur`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { StaleNoticeSlot } from '../page/StaleNotice';

import { QVHeader } from './QVHeader';

type SegmentHeaderProps = {
  /**
   * The names also serve as React keys, so the two must differ.
   */
  segments: readonly [string, string];
  /**
   * Index of the selected segment, 0 or 1; with any other number neither is highlighted.
   */
  cur: number;
  /** Called for every tap, including taps on the selected segment. */
  onChange: (cur: number) => void;
  /** Overrides the back button's action. */
  onBack?: () => unknown;
  renderRight?: () => ReactNode;
};

/** A page header with two segments instead of a title, for switching between two views of the page. */
export const SegmentHeader = ({ segments, cur, onChange, onBack, renderRight }: SegmentHeaderProps) => (
  <>
    <QVHeader
      style={styles.header}
      onLeftMenuPress={onBack}
      renderRight={renderRight}
      renderTitle={() => (
        <View accessibilityRole="tablist" style={styles.track}>
          {segments.map((name, index) => (
            <Touchable
              key={name}
              accessibilityRole="tab"
              aria-selected={index === cur}
              onPress={() => onChange(index)}
              style={[styles.segment, index === cur && styles.selected]}
            >
              <Text style={[styles.name, index === cur && styles.selectedName]}>{name}</Text>
            </Touchable>
          ))}
        </View>
      )}
    />
    <StaleNoticeSlot />
  </>
);

/**
 * The sizes depend on each other: two segments of 188 take 376 of the track's 400, and
 * `space-evenly` splits the remaining 24 into three gaps of 8. The heights of 70 and 58 leave 6
 * above and below.
 */
const styles = StyleSheet.create({
  header: { borderBottomWidth: 0 },
  track: {
    width: px2dp(400),
    height: px2dp(70),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill4,
  },
  segment: {
    width: px2dp(188),
    height: px2dp(58),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
  },
  selected: { backgroundColor: Colors.fill1 },
  name: { fontSize: px2dp(30), color: Colors.text3 },
  selectedName: { fontWeight: 'bold', color: Colors.text6 },
});
