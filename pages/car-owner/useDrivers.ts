import { useState } from 'react';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import { _ } from '@/app/utils';
import { useServerData } from '@/common';
import { toSearchText } from '@/common/base/numberInput';

/**
 * Shown instead of the name of a driver who is not verified yet. The owner can recognise such drivers by their phone
 * numbers.
 */
export const namePlaceholder = '--';

/** Loads the owner's drivers. Searches them by name or number once the user stops typing. */
export function useDrivers() {
  const [text, setText] = useState('');
  // Not an input of the request, because a search must not hide the search field and the drivers while it is loading.
  const textRef = useLatest(text);
  const result = useServerData(async () => {
    const parm = toSearchText(textRef.current);
    const reply = await api.supply.getCustDriverList({ parm });
    if (!reply.success) return { ...reply, data: undefined };
    const matches = (reply.data ?? []).map((driver) => ({
      ...driver,
      driverName: driver.driverName || namePlaceholder,
    }));
    return { ...reply, data: { matches, isUnfiltered: !parm } };
  });
  const { data } = result;
  const [debouncedReload] = useState(() => _.debounce(() => void result.reload()));

  function changeText(newText: string) {
    setText(newText);
    debouncedReload();
  }
  const drivers = data?.matches ?? [];
  return {
    result,
    drivers,
    text,
    changeText,
    /**
     * True if the owner has no drivers, and until the drivers have loaded. If this is false, an empty list means that
     * the search found nothing.
     */
    ownerHasNoKnownDrivers: !data || (data.isUnfiltered && !drivers.length),
  };
}
