import { api } from '@/app/api';
import { listFrom, useServerData } from '@/common';

export const loadRepairItems = () => listFrom(api.repair.queryPurposeList)({});

/** Loads the items that the station has defined, sorted as the station has specified. */
export const useRepairItems = () => useServerData(loadRepairItems);
