import { api } from '@/app/api';
import { useOnFocus } from '@/app/navigation';
import { listed, useServerData } from '@/common';

import type { RepairItem } from './orders';

export const loadRepairItems = () => listed(api.repair.queryPurposeList<RepairItem[] | null>({}));

/** The station's own items, in its order; a screen above may have changed them. */
export function useRepairItems() {
  const items = useServerData(loadRepairItems);
  useOnFocus(() => {
    if (items.data || items.failed) void items.run();
  });
  return items;
}
