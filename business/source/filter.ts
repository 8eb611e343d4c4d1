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

/** Returns `load` with an empty list if the platform refuses the request, so that no error message is shown. */
const optionsFrom =
  <Inputs extends unknown[]>(load: (...inputs: Inputs) => Promise<ServerReply<SourceFilterOption[]>>) =>
  async (...inputs: Inputs): Promise<ServerReply<SourceFilterOption[]>> => {
    const reply = await load(...inputs);
    return reply.isLost ? reply : createSuccessReply((reply.success && reply.data) || []);
  };

const loadGoods = async (isNeeded: boolean) => (isNeeded ? api.salesman.allGoods() : createSuccessReply([]));

/** Loads the vehicle lengths, the vehicle types and, with `includesGoods`, the types of goods. */
export function useSourceFilterOptions(includesGoods = false): SourceFilterOptions {
  // The lists are requested separately, because each of them is useful without the others.
  const { data: lengths = [] } = useServerData(optionsFrom(api.supply.allCarLength), {});
  const { data: types = [] } = useServerData(optionsFrom(api.supply.allCarModel), {});
  const { data: goods = [] } = useServerData(optionsFrom(loadGoods), includesGoods);
  return { lengths, types, goods };
}
