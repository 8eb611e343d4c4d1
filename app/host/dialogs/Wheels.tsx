import { memo, type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { useLatest } from '../useLatest';

import { Label } from './Label';

// Rounded, because a list only stops scrolling at whole-number offsets.
const rowHeight = Math.max(44, Math.round(px2dp(88)));
const wheelHeight = rowHeight * 5;
/**
 * An endless wheel repeats its rows, but only if it has more rows than it can show at once. Otherwise a row would be
 * visible twice.
 */
const getRepeatCount = (rowCount: number, isEndless: boolean) => (isEndless && rowCount > 5 ? 3 : 1);

type WheelProps = {
  rows: string[];
  position: number;
  isEndless: boolean;
  color: string;
  columnIndex: number;
  /** The column's share of the width. */
  flex: number;
  onMove(columnIndex: number, position: number): void;
  /** The columns that are still scrolling. */
  scrollingColumnIndexes: Set<number>;
  onStop(): void;
};

type RowsProps = { rows: string[]; repeatCount: number; color: string; onSelect(index: number): void };

const areRowsEqual = (previous: RowsProps, next: RowsProps) =>
  previous.repeatCount === next.repeatCount &&
  previous.color === next.color &&
  String(previous.rows) === String(next.rows);

/** Memoized, because a wheel can have several hundred rows. */
const Rows = memo(function Rows({ rows, repeatCount, color, onSelect }: RowsProps) {
  return Array.from({ length: repeatCount * rows.length }, (_, i) => (
    <Label key={i} numberOfLines={1} onPress={() => onSelect(i)} style={[styles.row, { color }]}>
      {rows[i % rows.length]}
    </Label>
  ));
}, areRowsEqual);

function Wheel({
  rows,
  position,
  isEndless,
  color,
  columnIndex,
  flex,
  onMove,
  scrollingColumnIndexes,
  onStop,
}: WheelProps) {
  const repeatCount = getRepeatCount(rows.length, isEndless);
  const firstMiddleRowIndex = repeatCount === 1 ? 0 : rows.length;
  const scrollViewRef = useRef<ScrollView>(null);
  const indexRef = useRef(position);
  const stopTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);

  const scrollToRow = (rowIndex: number) =>
    scrollViewRef.current?.scrollTo({ y: (firstMiddleRowIndex + rowIndex) * rowHeight, animated: false });

  useLayoutEffect(() => {
    indexRef.current = position;
    scrollToRow(position);
    onMove(columnIndex, position);
    // Only a new position from outside, or a different number of rows, moves the wheel.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [position, rows.length]);
  useEffect(() => () => clearTimeout(stopTimerRef.current), []);

  function handleStop(offset: number) {
    const isInMiddle = Math.floor(offset / rowHeight / rows.length) === 1 || repeatCount === 1;
    if (!isInMiddle) scrollToRow(indexRef.current);
    scrollingColumnIndexes.delete(columnIndex);
    onStop();
  }
  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = Math.max(0, nativeEvent.contentOffset.y);
    const index = Math.min(Math.round(offset / rowHeight), rows.length * repeatCount - 1);
    indexRef.current = index % rows.length;
    onMove(columnIndex, indexRef.current);
    scrollingColumnIndexes.add(columnIndex);
    clearTimeout(stopTimerRef.current);
    stopTimerRef.current = setTimeout(() => handleStop(offset), 150);
  }
  function selectRow(index: number) {
    indexRef.current = index % rows.length;
    scrollToRow(indexRef.current);
    onMove(columnIndex, indexRef.current);
    onStop();
  }
  const latestSelectRowRef = useLatest(selectRow);
  const [onSelect] = useState(() => (index: number) => latestSelectRowRef.current(index));

  return (
    <ScrollView
      ref={scrollViewRef}
      style={[styles.wheel, { flex }, snapStyle]}
      contentContainerStyle={styles.rows}
      contentOffset={{ x: 0, y: (firstMiddleRowIndex + position) * rowHeight }}
      showsVerticalScrollIndicator={false}
      snapToInterval={rowHeight}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={handleScroll}
      // Android can't scroll to rows that have not been laid out yet. So scroll to the position again after the layout.
      onContentSizeChange={() => scrollToRow(position)}
    >
      <Rows rows={rows} repeatCount={repeatCount} color={color} onSelect={onSelect} />
    </ScrollView>
  );
}

type WheelsProps = {
  columns: string[][];
  positions: number[];
  /** Always contains the positions of the wheels, even while they are scrolling. */
  positionsRef: RefObject<number[]>;
  isEndless?: boolean;
  color?: string;
  /** Called with the positions once all wheels have stopped, because the rows of one wheel may depend on another. */
  onChange(positions: number[]): void;
};

/**
 * If a date and a time are shown next to each other, space is tight on a narrow phone, so columns with longer labels
 * get a larger share of the width.
 */
const getFlex = (rows: string[], columnCount: number) =>
  columnCount > 4 ? Math.max(...rows.map((text) => text.length)) : 1;

/**
 * Columns of labels that the user scrolls. Each column snaps to a row, and the row in the middle is the selected one.
 */
export function Wheels({
  columns,
  positions,
  positionsRef,
  isEndless = false,
  color = Colors.text6,
  onChange,
}: WheelsProps) {
  const setPosition = (columnIndex: number, position: number) => {
    positionsRef.current[columnIndex] = position;
  };
  const [scrollingColumnIndexes] = useState(() => new Set<number>());
  const latestOnChangeRef = useLatest(onChange);
  const handleStop = () => {
    if (!scrollingColumnIndexes.size) latestOnChangeRef.current([...positionsRef.current]);
  };
  return (
    <View style={styles.wheels}>
      <View style={styles.highlight} />
      {columns.map((rows, i) => (
        <Wheel
          key={i}
          columnIndex={i}
          flex={getFlex(rows, columns.length)}
          rows={rows}
          position={positions[i]}
          isEndless={isEndless}
          color={color}
          onMove={setPosition}
          scrollingColumnIndexes={scrollingColumnIndexes}
          onStop={handleStop}
        />
      ))}
      <View style={[styles.fade, styles.topFade]} />
      <View style={[styles.fade, styles.bottomFade]} />
    </View>
  );
}

// Browsers snap with CSS, phones with a prop of the list.
const snapStyle = Platform.OS === 'web' && ({ scrollSnapType: 'y mandatory' } as ViewStyle);
const snapPointStyle = Platform.OS === 'web' && ({ scrollSnapAlign: 'center' } as ViewStyle);

const styles = StyleSheet.create({
  wheels: { height: wheelHeight, flexDirection: 'row', paddingHorizontal: px2dp(24), marginBottom: 8 },
  wheel: { height: wheelHeight },
  rows: { paddingVertical: (wheelHeight - rowHeight) / 2 },
  row: {
    height: rowHeight,
    lineHeight: rowHeight,
    fontSize: px2dp(34),
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    ...snapPointStyle,
  },
  highlight: {
    pointerEvents: 'none',
    position: 'absolute',
    left: px2dp(24),
    right: px2dp(24),
    top: (wheelHeight - rowHeight) / 2,
    height: rowHeight,
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill4,
  },
  fade: {
    pointerEvents: 'none',
    position: 'absolute',
    left: 0,
    right: 0,
    height: (wheelHeight - rowHeight) / 2,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  topFade: { top: 0 },
  bottomFade: { bottom: 0 },
});
