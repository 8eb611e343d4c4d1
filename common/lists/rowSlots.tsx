import { createContext, type ReactNode, type RefObject, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { placeChanged } from '@/app/host';

import { isSame } from '../data/isSame';

const Former = createContext<RefObject<readonly unknown[]>>({ current: [] });

/** Stands around the places of a list, and remembers which records they showed before. */
export function RowSlots({ rows, children }: { rows: readonly unknown[]; children: ReactNode }) {
  const former = useRef<readonly unknown[]>([]);
  // By now the places have looked.
  useEffect(() => void (former.current = rows));
  return <Former.Provider value={former}>{children}</Former.Provider>;
}

/** One place of a list. When another record has come to stand here, a tap that was meant for the former does nothing. */
export function RowSlot({ item, index, ...props }: ViewProps & { item: unknown; index: number }) {
  const place = useRef<View>(null);
  const former = useContext(Former);
  useLayoutEffect(() => {
    const rows = former.current;
    if (place.current && index < rows.length && !isSame(rows[index], item)) placeChanged(place.current);
  }, [former, index, item]);
  return <View ref={place} {...props} />;
}
