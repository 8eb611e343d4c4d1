import { useState } from 'react';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { type BalanceChange, BalanceChangeRow, type EnumValue, getCurrentMonth, getMonthRange } from '@/business/oil';
import { Loading, QVListView, useServerData, useStateForToday } from '@/common';

import { type TransactionType, TransactionTypeFilter } from './parts/TransactionTypeFilter';

const renderChange = (change: BalanceChange & { userBusinessType?: EnumValue }) => (
  <BalanceChangeRow type={change.userBusinessType} change={change} />
);

/** The balance history of a fuel card for partner stations, month by month. */
export function OilDriverShellCardRecord({ route }: ScreenProps<'OilDriverShellCardRecord'>) {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  const types = useServerData(() => api.energy.getBusinessTypeList<TransactionType[] | null>());
  const [month, setMonth] = useStateForToday(getCurrentMonth);
  const [userBusinessTypeList, setTypes] = useState<TransactionType['code'][] | null>(null);
  if (!enterpriseId || !userAccountId) return <Loading />;
  const params = { enterpriseId, userAccountId, userBusinessTypeList, ...getMonthRange(month), businessOrderNo: '' };
  return (
    <TransactionTypeFilter
      monthTime={month}
      onMonthChange={setMonth}
      types={types.data ?? []}
      onRetry={types.failed ? types.reload : undefined}
      search={setTypes}
    >
      <QVListView
        {...lists.shell.queryUserAccountChange}
        params={params}
        renderRow={renderChange}
        emptyText="您暂时还没有明细噢~"
        emptyImg="empty01"
      />
    </TransactionTypeFilter>
  );
}
