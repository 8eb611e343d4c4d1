import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';

/** Returns how many drivers are waiting for goods; `load` updates the number. */
export function useDriverCount() {
  const [driverCount, setCount] = useState<number>();
  async function load() {
    const reply = await api.supply.getStatisticsLogisticsHome<{ platDriverNum?: number } | null>({});
    if (reply.success) setCount(reply.data?.platDriverNum);
    else tip(reply.msg);
  }
  return { driverCount, load };
}
