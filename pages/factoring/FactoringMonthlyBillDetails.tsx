/*
 * Shows the bills of the month given in the route, under a title that also comes from the route.
 * The filter bar narrows the list further. Without a company id the header and filters remain, and
 * EnterpriseGate takes the place of the list.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { FinanceRecordList } from '@/business/loan/FinanceRecordList';
import { EnterpriseGate, QVHeader } from '@/common';

import { MonthlyBillRow } from './parts/MonthlyBillRow';
import { useBillFilters } from './useBillFilters';

/** Lists the bills for one month. */
export const FactoringMonthlyBillDetails = observer(function FactoringMonthlyBillDetails({
  route,
}: ScreenProps<'FactoringMonthlyBillDetails'>) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const { headTitle, month = '' } = route.params;
  // The filters are spread after the route's month in the request, so a month selected there would
  // replace the one the page was opened with.
  const [filters, filterBar] = useBillFilters();
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title={headTitle} />
      {filterBar}
      {enterpriseId ? (
        <FinanceRecordList
          {...lists.factoring.appPageCustomerBill}
          params={{ enterpriseId, month, ...filters }}
          emptyImg="empty03"
        >
          {(bill) => <MonthlyBillRow bill={bill} />}
        </FinanceRecordList>
      ) : (
        <EnterpriseGate />
      )}
    </View>
  );
});
