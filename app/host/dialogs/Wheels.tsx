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
const height = rowHeight * 5;
/**
 * An endless wheel repeats its rows, but only if it has more rows than it can show at once. Otherwise a row would be
 * visible twice.
 */
const rounds = (rows: number, wrap: boolean) => (wrap && rows > 5 ? 3 : 1);

type WheelProps = {
  rows: string[];
  position: number;
  wrap: boolean;
  color: string;
  column: number;
  /** The column's share of the width. */
  share: number;
  onMove(column: number, position: number): void;
  /** The columns that are still scrolling. */
  turning: Set<number>;
  onRest(): void;
};

type RowsProps = { rows: string[]; times: number; color: string; choose(index: number): void };

const sameRows = (before: RowsProps, now: RowsProps) =>
  before.times === now.times && before.color === now.color && String(before.rows) === String(now.rows);

/** Memoized, because a wheel can have several hundred rows. */
const Rows = memo(function Rows({ rows, times, color, choose }: RowsProps) {
  return Array.from({ length: times * rows.length }, (_, i) => (
    <Label key={i} numberOfLines={1} onPress={() => choose(i)} style={[styles.row, { color }]}>
      {rows[i % rows.length]}
    </Label>
  ));
}, sameRows);

function Wheel({ rows, position, wrap, color, column, share, onMove, turning, onRest }: WheelProps) {
  const times = rounds(rows.length, wrap);
  const firstOfHome = times === 1 ? 0 : rows.length;
  const list = useRef<ScrollView>(null);
  const at = useRef(position);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  const place = (row: number) => list.current?.scrollTo({ y: (firstOfHome + row) * rowHeight, animated: false });

  useLayoutEffect(() => {
    at.current = position;
    place(position);
    onMove(column, position);
    // Only a new position from outside, or a different number of rows, moves the wheel.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [position, rows.length]);
  useEffect(() => () => clearTimeout(rest.current), []);

  function settle(offset: number) {
    const home = Math.floor(offset / rowHeight / rows.length) === 1 || times === 1;
    if (!home) place(at.current);
    turning.delete(column);
    onRest();
  }
  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const offset = Math.max(0, nativeEvent.contentOffset.y);
    const index = Math.min(Math.round(offset / rowHeight), rows.length * times - 1);
    at.current = index % rows.length;
    onMove(column, at.current);
    turning.add(column);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => settle(offset), 150);
  }
  function jump(index: number) {
    at.current = index % rows.length;
    place(at.current);
    onMove(column, at.current);
    onRest();
  }
  const newestJump = useLatest(jump);
  const [choose] = useState(() => (index: number) => newestJump.current(index));

  return (
    <ScrollView
      ref={list}
      style={[styles.wheel, { flex: share }, snapping]}
      contentContainerStyle={styles.rows}
      contentOffset={{ x: 0, y: (firstOfHome + position) * rowHeight }}
      showsVerticalScrollIndicator={false}
      snapToInterval={rowHeight}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={follow}
      // Android can't scroll to rows that have not been laid out yet. So scroll to the position again after the layout.
      onContentSizeChange={() => place(position)}
    >
      <Rows rows={rows} times={times} color={color} choose={choose} />
    </ScrollView>
  );
}

type WheelsProps = {
  columns: string[][];
  positions: number[];
  /** Always contains the positions of the wheels, even while they are scrolling. */
  positionsRef: RefObject<number[]>;
  wrap?: boolean;
  color?: string;
  /** Called with the positions once all wheels have stopped, because the rows of one wheel may depend on another. */
  onChange(positions: number[]): void;
};

/**
 * If a date and a time are shown next to each other, space is tight on a narrow phone, so columns with longer labels
 * get a larger share of the width.
 */
const shareOf = (rows: string[], columns: number) => (columns > 4 ? Math.max(...rows.map((text) => text.length)) : 1);

/**
 * Columns of labels that the user scrolls. Each column snaps to a row, and the row in the middle is the selected one.
 */
export function Wheels({
  columns,
  positions,
  positionsRef,
  wrap = false,
  color = Colors.text6,
  onChange,
}: WheelsProps) {
  const move = (column: number, position: number) => {
    positionsRef.current[column] = position;
  };
  const [turning] = useState(() => new Set<number>());
  const newestTurn = useLatest(onChange);
  const rest = () => {
    if (!turning.size) newestTurn.current([...positionsRef.current]);
  };
  return (
    <View style={styles.wheels}>
      <View style={styles.band} />
      {columns.map((rows, i) => (
        <Wheel
          key={i}
          column={i}
          share={shareOf(rows, columns.length)}
          rows={rows}
          position={positions[i]}
          wrap={wrap}
          color={color}
          onMove={move}
          turning={turning}
          onRest={rest}
        />
      ))}
      <View style={[styles.veil, styles.above]} />
      <View style={[styles.veil, styles.below]} />
    </View>
  );
}

// Browsers snap with CSS, phones with a prop of the list.
const snapping = Platform.OS === 'web' && ({ scrollSnapType: 'y mandatory' } as ViewStyle);
const snapPoint = Platform.OS === 'web' && ({ scrollSnapAlign: 'center' } as ViewStyle);

const styles = StyleSheet.create({
  wheels: { height, flexDirection: 'row', paddingHorizontal: px2dp(24), marginBottom: 8 },
  wheel: { height },
  rows: { paddingVertical: (height - rowHeight) / 2 },
  row: {
    height: rowHeight,
    lineHeight: rowHeight,
    fontSize: px2dp(34),
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
    ...snapPoint,
  },
  band: {
    pointerEvents: 'none',
    position: 'absolute',
    left: px2dp(24),
    right: px2dp(24),
    top: (height - rowHeight) / 2,
    height: rowHeight,
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill4,
  },
  veil: {
    pointerEvents: 'none',
    position: 'absolute',
    left: 0,
    right: 0,
    height: (height - rowHeight) / 2,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  above: { top: 0 },
  below: { bottom: 0 },
});
