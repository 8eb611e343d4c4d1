import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { useLatest } from '@/app/host';

type DragSortListProps<Row> = {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  rowHeight: number;
  onSort: (rows: Row[]) => unknown;
  renderRow: (row: Row, index: number) => ReactNode;
};

const moved = <Row,>(rows: readonly Row[], from: number, to: number) => {
  const others = rows.filter((_, index) => index !== from);
  return [...others.slice(0, to), rows[from], ...others.slice(to)];
};

const gap = 12;

/** A short list that the user can reorder: a long press picks up a row, and the other rows make room. */
export function DragSortList<Row>({ rows, keyOf, rowHeight, onSort, renderRow }: DragSortListProps<Row>) {
  const step = rowHeight + gap;
  const [drag, setDrag] = useState<{ from: number; offset: number }>();
  const list = useRef<View>(null);
  const isDragged = useLatest(Boolean(drag));
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const page = list.current as unknown as HTMLElement;
    // Browsers scroll whenever a finger moves, even if it is dragging a row.
    const stay = (event: Event) => isDragged.current && event.preventDefault();
    page.addEventListener('touchmove', stay, { passive: false });
    return () => page.removeEventListener('touchmove', stay);
  }, [isDragged]);
  const placeOf = (from: number, offset: number) =>
    Math.min(rows.length - 1, Math.max(0, from + Math.round(offset / step)));

  const dragOf = (from: number) =>
    Gesture.Pan()
      .runOnJS(true)
      .activateAfterLongPress(300)
      .onStart(() => setDrag({ from, offset: 0 }))
      .onUpdate(({ translationY: offset }) => setDrag({ from, offset }))
      .onEnd(({ translationY }) => {
        const to = placeOf(from, translationY);
        if (to !== from) onSort(moved(rows, from, to));
      })
      .onFinalize(() => setDrag(undefined));

  const target = drag && placeOf(drag.from, drag.offset);
  function shiftOf(index: number) {
    if (!drag || target === undefined) return 0;
    if (index === drag.from) return drag.offset;
    if (index > drag.from && index <= target) return -step;
    return index < drag.from && index >= target ? step : 0;
  }
  return (
    <View ref={list}>
      {rows.map((row, index) => (
        <GestureDetector key={keyOf(row)} gesture={dragOf(index)} touchAction="pan-y">
          <View
            collapsable={false}
            style={[
              { height: rowHeight, marginBottom: gap, transform: [{ translateY: shiftOf(index) }] },
              index === drag?.from && styles.held,
            ]}
          >
            {renderRow(row, index)}
          </View>
        </GestureDetector>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ held: { zIndex: 1, opacity: 0.92 } });
