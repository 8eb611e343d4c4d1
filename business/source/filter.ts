import dayjs from 'dayjs';

import { api } from '@/app/api';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { useServerData } from '@/common';

export type SourceFilterOption = { id: string; name: string };
export type SourceFilterOptions = Record<'lengths' | 'types' | 'goods', SourceFilterOption[]>;
/** The options that are selected in the cargo hall's filter: ids, and at most one loading day. */
export type SourceFilterSelection = { lengths: string[]; types: string[]; goods: string[]; loadingDayCode?: number };

export const emptySourceFilterSelection: SourceFilterSelection = { lengths: [], types: [], goods: [] };

export const loadingDayOptions = [
  { name: '今天', val: 1 },
  { name: '明天', val: 2 },
  { name: '明天以后', val: 3 },
];

/** Returns the first and the last second of a loading day. "明天以后" has no end. */
export function getLoadingDayRange(loadingDayCode?: number, now?: Date) {
  if (!loadingDayCode) return { startTime: '', endTime: '' };
  const date = dayjs(now)
    .add(loadingDayCode - 1, 'day')
    .format('YYYY-MM-DD');
  return { startTime: `${date} 00:00:00`, endTime: loadingDayCode === 3 ? '' : `${date} 23:59:59` };
}

/**
 * Requests one list of options. The lists are requested separately, because each of them is useful without the others.
 */
function useOptions(loadOptions: () => Promise<ServerReply<SourceFilterOption[]>>) {
  const { data } = useServerData(async () => {
    const reply = await loadOptions();
    // If the platform refuses the request, the list stays empty, without an error message.
    return reply.isLost ? reply : createSuccessReply((reply.success && reply.data) || []);
  });
  return data ?? [];
}

/** Loads the vehicle lengths, the vehicle types and, with `includesGoods`, the types of goods. */
export const useSourceFilterOptions = (includesGoods = false): SourceFilterOptions => ({
  lengths: useOptions(() => api.supply.allCarLength({})),
  types: useOptions(() => api.supply.allCarModel({})),
  goods: useOptions(async () => (includesGoods ? api.salesman.allGoods() : createSuccessReply([]))),
});
