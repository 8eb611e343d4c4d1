import { useState } from 'react';

import { api } from '@/app/api';
import { _ } from '@/app/utils';
import { useServerData } from '@/common';
import { searchedText } from '@/common/base/typedNumber';

/** A driver whom the owner employs: 1 at work, 2 on leave, 3 banned. */
export type EmployedDriver = { driverId: string; driverName: string; driverMobile: string; state?: number };

/** Stands for a driver who has yet to prove who he is, and can be told by his number. */
export const nameless = '--';

/** The owner's drivers, searched by name or number once the typing pauses. */
export function useDrivers() {
  const [text, setText] = useState('');
  const answer = useServerData(async () => {
    const parm = searchedText(text);
    const reply = await api.supply.getCustDriverList<EmployedDriver[] | null>({ parm });
    const found = (reply.data ?? []).map((driver) => ({ ...driver, driverName: driver.driverName || nameless }));
    return { ...reply, data: { found, isWhole: !parm } };
  });
  const { data } = answer;
  const [search] = useState(() => _.debounce(() => void answer.run()));

  function type(typed: string) {
    setText(typed);
    search();
  }
  const drivers = data?.found ?? [];
  return {
    answer,
    drivers,
    text,
    type,
    /** The owner employs nobody; otherwise there is only no match. */
    hasNone: !data || (data.isWhole && !drivers.length),
  };
}
