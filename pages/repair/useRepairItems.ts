import { api } from '@/app/api';
import { listOrEmpty, useServerData } from '@/common';

import type { RepairItem } from './orders';

export const loadRepairItems = () => listOrEmpty(api.repair.queryPurposeList<RepairItem[] | null>({}));

/** The station's own items, in its order. */
export const useRepairItems = () => useServerData(loadRepairItems);
