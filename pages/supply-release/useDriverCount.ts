import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';

/** How many drivers wait for goods; `load` asks anew. */
export function useDriverCount() {
  const [driverCount, setCount] = useState<number>();
  async function load() {
    const reply = await api.supply.getStatisticsLogisticsHome<{ platDriverNum?: number } | null>({});
    if (reply.success) setCount(reply.data?.platDriverNum);
    else tip(reply.msg);
  }
  return { driverCount, load };
}
