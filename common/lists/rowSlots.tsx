import { createContext, type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { reportNewRow } from '@/app/host';

import { isSame } from '../data/isSame';

const PreviousRowsContext = createContext<RefObject<readonly unknown[]>>({ current: [] });

/** Wraps the rows of a list (`RowSlot`), and remembers which record was at each position before the list changed. */
export function RowSlots({ rows, children }: { rows: readonly unknown[]; children: ReactNode }) {
  const previousRows = useRef<readonly unknown[]>([]);
  // By now, the layout effects of the `RowSlot`s have compared the rows with the previous ones.
  useEffect(() => void (previousRows.current = rows));
  return <PreviousRowsContext.Provider value={previousRows}>{children}</PreviousRowsContext.Provider>;
}

/**
 * A row of a list. If a different record was at this position before, the row ignores taps for a moment, because the
 * user probably meant that record.
 */
export function RowSlot({ item, index, ...props }: ViewProps & { item: unknown; index: number }) {
  const view = useRef<View>(null);
  const previousRows = useContext(PreviousRowsContext);
  useLayoutEffect(() => {
    const rows = previousRows.current;
    if (view.current && index < rows.length && !isSame(rows[index], item)) reportNewRow(view.current);
  }, [previousRows, index, item]);
  return <View ref={view} {...props} />;
}
