import { createContext, type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { guardTapsOnNewRow } from '@/app/host';

import { isSame } from '../data/isSame';

const PreviousRowsContext = createContext<RefObject<readonly unknown[]>>({ current: [] });

/** Wraps the rows of a list (`RowSlot`), and remembers which record was at each position before the list changed. */
export function RowSlots({ rows, children }: { rows: readonly unknown[]; children: ReactNode }) {
  const previousRowsRef = useRef<readonly unknown[]>([]);
  // By now, the layout effects of the `RowSlot`s have compared the rows with the previous ones.
  useEffect(() => void (previousRowsRef.current = rows));
  return <PreviousRowsContext.Provider value={previousRowsRef}>{children}</PreviousRowsContext.Provider>;
}

/**
 * A row of a list. If a different record was at this position before, the row ignores taps for a moment, because the
 * user probably meant that record.
 */
export function RowSlot({ item, index, ...props }: ViewProps & { item: unknown; index: number }) {
  const viewRef = useRef<View>(null);
  const previousRowsRef = useContext(PreviousRowsContext);
  useLayoutEffect(() => {
    const rows = previousRowsRef.current;
    if (viewRef.current && index < rows.length && !isSame(rows[index], item)) guardTapsOnNewRow(viewRef.current);
  }, [previousRowsRef, index, item]);
  return <View ref={viewRef} {...props} />;
}
