import { useState } from 'react';

import { api } from '@/app/api';
import { useServerData } from '@/common';

import type { OwnerStatistics, StatisticsAsked } from './statistics';

type Asked = Pick<StatisticsAsked, 'ownerId' | 'status'> & {
  time1: string;
  time2: string;
  isDetail: boolean;
  order: 1 | 2;
  orderBy: 1 | 2;
};

/**
 * Loads a customer's shipment statistics. Keeps the previous figures for the same days while new ones are loading, or
 * if the new ones fail to load.
 */
export function useOwnerStatistics(asked: Asked) {
  const answer = useServerData(() => api.supply.getOwnerStatistics<OwnerStatistics>(asked), asked);
  const { data, loading, failed } = answer;
  const days = asked.time1 + asked.time2;
  const [kept, setKept] = useState({ data, days });
  if (data && data !== kept.data) setKept({ data, days });
  return { ...answer, data: data ?? ((loading || failed) && kept.days === days ? kept.data : undefined) };
}
