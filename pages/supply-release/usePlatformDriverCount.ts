import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';

/** Returns how many drivers on the platform are waiting for goods; `loadPlatformDriverCount` updates the number. */
export function usePlatformDriverCount() {
  const [platformDriverCount, setPlatformDriverCount] = useState<number>();
  async function loadPlatformDriverCount() {
    const reply = await api.supply.getStatisticsLogisticsHome({});
    if (reply.success) setPlatformDriverCount(reply.data?.platDriverNum);
    else tip(reply.msg);
  }
  return { platformDriverCount, loadPlatformDriverCount };
}
