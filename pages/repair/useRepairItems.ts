import { api } from '@/app/api';
import { toListReply, useServerData } from '@/common';

import type { RepairItem } from './orders';

export const loadRepairItems = () => toListReply(api.repair.queryPurposeList<RepairItem[] | null>({}));

/** Loads the items that the station has defined, sorted as the station has specified. */
export const useRepairItems = () => useServerData(loadRepairItems);
