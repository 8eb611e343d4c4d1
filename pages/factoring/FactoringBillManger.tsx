/*
 * Draws the bill page from two separate requests, one for the activation status and one for the
 * overview figures. Once the status has loaded, its code picks either a paged list of monthly
 * bills or a hint that the service isn't activated. The overview card scrolls as the list's
 * header, while the filter bar from useBillFilters is its pinned bar, and the selected filters go
 * into the list's request.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { hideOverlay } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { Loaded, QVEmpty, QVHeader, QVListView, recordFrom, useServerData } from '@/common';

import { loadActivationStatus } from './activation';
import { BillOverviewCard } from './parts/BillOverviewCard';
import { MonthlyBillRow } from './parts/MonthlyBillRow';
import { useBillFilters } from './useBillFilters';

/** Shows what a company has to repay for the insurance premiums that factoring has paid. */
export const FactoringBillManger = observer(function FactoringBillManger() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [filters, filterBar] = useBillFilters();
  // The code in this reply chooses the page's body. Code 2 shows the bill list, and another code,
  // for example 1 or 3, shows the hint that the service isn't activated.
  const activationResult = useServerData(loadActivationStatus, enterpriseId);
  // The overview depends on the company alone, so changing a filter leaves its figures as they
  // are. It reloads when the user refreshes the list. It also reloads when list data arrives after
  // a failed overview request, so the card recovers without a manual refresh.
  const overviewResult = useServerData(recordFrom(api.logisticsInsuranceApi.appCustomerBill), { enterpriseId });
  return (
    <View style={styles.page}>
      <QVHeader title="账单管理" />
      <Loaded result={activationResult}>
        {({ code }) =>
          code === 2 ? (
            <QVListView
              {...lists.factoring.appPageCustomerBill}
              params={{ enterpriseId, month: '', ...filters }}
              onRefresh={overviewResult.reload}
              onDataReached={() => void (overviewResult.failed && overviewResult.reload())}
              renderHeader={() => (
                <View style={styles.overview}>
                  <BillOverviewCard overview={overviewResult.data} />
                </View>
              )}
              renderPinnedBar={() => filterBar}
              // Close an open filter when the list scrolls, because the filter's options would not move with the list.
              returnScroll={hideOverlay}
              renderRow={(bill) => (
                <View style={styles.row}>
                  <MonthlyBillRow bill={bill} />
                </View>
              )}
              emptyText="暂无相关记录~"
              emptyImg="empty03"
            />
          ) : (
            <QVEmpty emptyImg="empty18" title="您没有开通该业务" boxStyle={styles.notActivatedHint} />
          )
        }
      </Loaded>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  overview: { marginBottom: 12 },
  row: { marginHorizontal: 12, marginTop: 10 },
  notActivatedHint: { marginTop: 120 },
});
