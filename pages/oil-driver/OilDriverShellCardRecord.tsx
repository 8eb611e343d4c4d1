/*
 * Shows one card's balance changes, narrowed by month and transaction type. The filter sets both
 * values in this page's state, and they reach the list view through `params`. The types come from
 * a separate request, so the list is drawn without waiting for them.
 */
import { useState } from 'react';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { BalanceChangeRow, getCurrentMonth, getMonthRange } from '@/business/oil';
import type { BalanceHistoryEntry } from '@/business/oil/apiTypes';
import { Loading, QVListView, useServerData, useStateWithDailyDefault } from '@/common';

import type { TransactionType } from './apiTypes';
import { TransactionFilter } from './parts/TransactionFilter';

/**
 * Defined outside the page so that the list view gets the same function on every render.
 */
const renderChange = (change: BalanceHistoryEntry) => (
  <BalanceChangeRow type={change.userBusinessType} change={change} />
);

/** The balance history of a fuel card for partner stations, month by month. */
export function OilDriverShellCardRecord({ route }: ScreenProps<'OilDriverShellCardRecord'>) {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  const typesResult = useServerData(api.energy.getBusinessTypeList);
  const [month, setMonth] = useStateWithDailyDefault(getCurrentMonth);
  // Stays null, and goes into the request as null, until the filter reports a selection.
  const [userBusinessTypeList, setSelectedTypeCodes] = useState<TransactionType['code'][] | null>(null);
  // This return must stay below the hooks, because React needs them to run in the same order on
  // every render.
  if (!enterpriseId || !userAccountId) return <Loading />;
  const params = { enterpriseId, userAccountId, userBusinessTypeList, ...getMonthRange(month), businessOrderNo: '' };
  return (
    <TransactionFilter
      monthTime={month}
      onMonthChange={setMonth}
      types={typesResult.data ?? []}
      onRetry={typesResult.failed ? typesResult.reload : undefined}
      search={setSelectedTypeCodes}
    >
      <QVListView
        {...lists.shell.queryUserAccountChange}
        params={params}
        renderRow={renderChange}
        emptyText="您暂时还没有明细噢~"
        emptyImg="empty01"
      />
    </TransactionFilter>
  );
}
