import { createContext, type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { placeChanged } from '@/app/host';

import { isSame } from '../data/isSame';

const Former = createContext<RefObject<readonly unknown[]>>({ current: [] });

/** Wraps the slots of a list and remembers which records they showed before. */
export function RowSlots({ rows, children }: { rows: readonly unknown[]; children: ReactNode }) {
  const former = useRef<readonly unknown[]>([]);
  // By now, the layout effects of the slots have compared the rows with the previous ones.
  useEffect(() => void (former.current = rows));
  return <Former.Provider value={former}>{children}</Former.Provider>;
}

/**
 * One slot in a list. When it starts to show another record, it ignores taps for a moment, because the user probably
 * meant the previous record.
 */
export function RowSlot({ item, index, ...props }: ViewProps & { item: unknown; index: number }) {
  const place = useRef<View>(null);
  const former = useContext(Former);
  useLayoutEffect(() => {
    const rows = former.current;
    if (place.current && index < rows.length && !isSame(rows[index], item)) placeChanged(place.current);
  }, [former, index, item]);
  return <View ref={place} {...props} />;
}
