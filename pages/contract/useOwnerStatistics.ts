import { useState } from 'react';

import { api } from '@/app/api';
import { useServerData } from '@/common';

import type { OwnerStatisticsRequest } from './apiTypes';

/**
 * Loads a customer's shipment statistics. Keeps the previous figures for the same days while new ones are loading, or
 * if the new ones fail to load.
 */
export function useOwnerStatistics(requestParams: OwnerStatisticsRequest) {
  const result = useServerData(api.supply.getOwnerStatistics, requestParams);
  const { data, loading, failed } = result;
  const periodKey = requestParams.time1 + requestParams.time2;
  const [lastSuccessfulResult, setLastSuccessfulResult] = useState({ data, periodKey });
  if (data && data !== lastSuccessfulResult.data) setLastSuccessfulResult({ data, periodKey });
  return {
    ...result,
    data:
      data ??
      ((loading || failed) && lastSuccessfulResult.periodKey === periodKey ? lastSuccessfulResult.data : undefined),
  };
}
