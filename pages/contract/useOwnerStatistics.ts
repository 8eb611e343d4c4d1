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

/** A customer's figures. The former ones stay until the new ones are there. */
export function useOwnerStatistics(asked: Asked) {
  const { data, loading } = useServerData(() => api.supply.getOwnerStatistics<OwnerStatistics>(asked), asked);
  const [kept, setKept] = useState(data);
  if (data && data !== kept) setKept(data);
  return { data: data ?? kept, loading };
}
