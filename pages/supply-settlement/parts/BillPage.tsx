/*
 * Shows the bills of the user's company in a `SettlementList` and keeps the applied filter in its
 * own state. When the list reports a new filter, the state changes and the next render turns it
 * into request parameters, with the days converted by `toDateTimeRange`. The total above the list
 * is the `amount` of the reply.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';

import type { ListSource } from '@/app/api/endpoint';
import { useStore } from '@/app/stores';
import { EnterpriseGate, toDateTimeRange } from '@/common';

import type { BillFilter } from '../apiTypes';
import { type Bill, type CompanyRole, toCompanyParams } from '../settlements';

import { emptyFilter, SettlementList } from './SettlementList';

type BillPageProps = ListSource<Bill, BillFilter> & {
  companyRole: CompanyRole;
  totalTitle: string;
  partyTitle?: string;
  renderRow: (bill: Bill) => ReactNode;
};

/** The bills of a publisher or carrier. The user can filter them by settlement date. */
export const BillPage = observer(function BillPage({
  companyRole,
  url,
  methods,
  dataPropsName,
  ...pageProps
}: BillPageProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [{ partyId, ...dates }, setFilter] = useState(emptyFilter);
  // This return has to stay below the hooks, because React needs them to run in the same order on
  // every render.
  if (!enterpriseId) return <EnterpriseGate />;
  return (
    <SettlementList<Bill, { amount?: number | string }, BillFilter>
      {...pageProps}
      source={{ url, methods, dataPropsName }}
      params={{ ...toDateTimeRange(dates), ...toCompanyParams(companyRole, enterpriseId, partyId) }}
      totalOf={({ amount }) => amount}
      dateTitle="结算确认时间"
      companyRole={companyRole}
      onFilter={setFilter}
    />
  );
});
