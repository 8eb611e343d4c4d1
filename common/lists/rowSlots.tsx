import { createContext, type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { reportNewRow } from '@/app/host';

import { isSame } from '../data/isSame';

const Former = createContext<RefObject<readonly unknown[]>>({ current: [] });

/** Wraps the rows of a list (`RowSlot`), and remembers which record was at each position before the list changed. */
export function RowSlots({ rows, children }: { rows: readonly unknown[]; children: ReactNode }) {
  const former = useRef<readonly unknown[]>([]);
  // By now, the layout effects of the `RowSlot`s have compared the rows with the previous ones.
  useEffect(() => void (former.current = rows));
  return <Former.Provider value={former}>{children}</Former.Provider>;
}

/**
 * A row of a list. If a different record was at this position before, the row ignores taps for a moment, because the
 * user probably meant that record.
 */
export function RowSlot({ item, index, ...props }: ViewProps & { item: unknown; index: number }) {
  const place = useRef<View>(null);
  const former = useContext(Former);
  useLayoutEffect(() => {
    const rows = former.current;
    if (place.current && index < rows.length && !isSame(rows[index], item)) reportNewRow(place.current);
  }, [former, index, item]);
  return <View ref={place} {...props} />;
}
