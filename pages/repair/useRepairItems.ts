import { api } from '@/app/api';
import { listOrEmpty, useServerData } from '@/common';

import type { RepairItem } from './orders';

export const loadRepairItems = () => listOrEmpty(api.repair.queryPurposeList<RepairItem[] | null>({}));

/** Loads the items that the station has defined, in the station's order. */
export const useRepairItems = () => useServerData(loadRepairItems);
