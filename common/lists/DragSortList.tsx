/*
 * Lets the user reorder rows of equal height by dragging. While a drag lasts, `drag` holds the
 * row's index and the finger's distance, and rows are only shifted by transforms. On release, the
 * distance becomes a target index, and `onSort` gets a reordered copy. The component doesn't store
 * that order, so the parent must pass it back as `rows`.
 */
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

/**
 * `toIndex` is the row's position in the result. Moving a from 0 to 2 in [a, b, c] first leaves
 * [b, c], then gives [b, c, a].
 */
const moveRow = <Row,>(rows: readonly Row[], fromIndex: number, toIndex: number) => {
  const otherRows = rows.filter((_, index) => index !== fromIndex);
  return [...otherRows.slice(0, toIndex), rows[fromIndex], ...otherRows.slice(toIndex)];
};

const rowGap = 12;

/** A short list that the user can reorder: a long press picks up a row, and the other rows make room. */
export function DragSortList<Row>({ rows, keyOf, rowHeight, onSort, renderRow }: DragSortListProps<Row>) {
  const rowStep = rowHeight + rowGap;
  const [drag, setDrag] = useState<{ fromIndex: number; offset: number }>();
  const listRef = useRef<View>(null);
  const isDraggingRef = useLatest(Boolean(drag));
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const element = listRef.current as unknown as HTMLElement;
    // Browsers scroll whenever a finger moves, even if it is dragging a row.
    const preventScroll = (event: Event) => isDraggingRef.current && event.preventDefault();
    // Browsers ignore `preventDefault` in a passive listener, so this one must not be passive.
    element.addEventListener('touchmove', preventScroll, { passive: false });
    return () => element.removeEventListener('touchmove', preventScroll);
  }, [isDraggingRef]);
  // With a `rowHeight` of 48, a step is 60. Dragging row 1 down by 100 rounds to 2 steps and gives
  // 3, or 2 if there are only three rows.
  const targetIndexOf = (fromIndex: number, offset: number) =>
    Math.min(rows.length - 1, Math.max(0, fromIndex + Math.round(offset / rowStep)));

  const createDragGesture = (fromIndex: number) =>
    Gesture.Pan()
      .runOnJS(true)
      .activateAfterLongPress(300)
      .onStart(() => setDrag({ fromIndex, offset: 0 }))
      .onUpdate(({ translationY: offset }) => setDrag({ fromIndex, offset }))
      .onEnd(({ translationY }) => {
        const toIndex = targetIndexOf(fromIndex, translationY);
        if (toIndex !== fromIndex) onSort(moveRow(rows, fromIndex, toIndex));
      })
      .onFinalize(() => setDrag(undefined));

  const targetIndex = drag && targetIndexOf(drag.fromIndex, drag.offset);
  // If row 1 is dragged to 3, rows 2 and 3 move up by one step to fill its place, and the others
  // stay.
  function offsetOf(index: number) {
    if (!drag || targetIndex === undefined) return 0;
    if (index === drag.fromIndex) return drag.offset;
    if (index > drag.fromIndex && index <= targetIndex) return -rowStep;
    return index < drag.fromIndex && index >= targetIndex ? rowStep : 0;
  }
  return (
    <View ref={listRef}>
      {rows.map((row, index) => (
        <GestureDetector key={keyOf(row)} gesture={createDragGesture(index)} touchAction="pan-y">
          <View
            collapsable={false}
            style={[
              { height: rowHeight, marginBottom: rowGap, transform: [{ translateY: offsetOf(index) }] },
              index === drag?.fromIndex && styles.dragged,
            ]}
          >
            {renderRow(row, index)}
          </View>
        </GestureDetector>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ dragged: { zIndex: 1, opacity: 0.92 } });
