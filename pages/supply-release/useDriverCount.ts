import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';

/** Returns how many drivers are waiting for goods; `loadDriverCount` updates the number. */
export function useDriverCount() {
  const [driverCount, setDriverCount] = useState<number>();
  async function loadDriverCount() {
    const reply = await api.supply.getStatisticsLogisticsHome<{ platDriverNum?: number } | null>({});
    if (reply.success) setDriverCount(reply.data?.platDriverNum);
    else tip(reply.msg);
  }
  return { driverCount, loadDriverCount };
}
