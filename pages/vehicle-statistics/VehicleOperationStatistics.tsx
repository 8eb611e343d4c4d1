/*
 * Shows a filterable list of vehicles with the totals as its header. One filter state feeds both:
 * `VehStatisticsFilter` replaces it, and the parameters derived from it go to the list and to the
 * request for the totals. The two load separately, so each has to be reloaded by its own call.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type ListHandle, PictureHeader, QVListView, recordFrom, useServerData } from '@/common';

import { PeriodLine } from './parts/PeriodLine';
import { VehStatisticsFilter } from './parts/VehStatisticsFilter';
import { VehStatisticsItem } from './parts/VehStatisticsItem';
import { VehStatisticsTotal } from './parts/VehStatisticsTotal';
import { createFilter, toRequestParams } from './statisticsFilter';

/** Shows what each of the company's vehicles earned and cost in a period, and how much fuel it used. */
export function VehicleOperationStatistics() {
  const listRef = useRef<ListHandle>(null);
  // `createFilter` is passed without being called, so React runs it only for the first render and
  // not again each time.
  const [filter, setFilter] = useState(createFilter);
  // Shared by the list and the totals, so that both cover the same vehicles and the same period.
  const requestParams = toRequestParams(filter);
  const { startTime, endTime } = filter;
  const totalsResult = useServerData(recordFrom(api.fleet.queryFleetCarStaticsTotal), requestParams);
  // Reloads both parts. With only one of them, the totals in the header could differ from the
  // vehicles below.
  useDeviceEvent('rCarlist', () => {
    listRef.current?._init();
    void totalsResult.reload();
  });
  return (
    <View style={styles.page}>
      <PictureHeader background="operationStatistics" title="vehYytjText" />
      <VehStatisticsFilter search={setFilter} />
      <View style={styles.period}>
        <PeriodLine startTime={startTime} endTime={endTime} />
      </View>
      <QVListView
        ref={listRef}
        {...lists.fleet.pageFleetCarStatics}
        params={requestParams}
        keyProps="carNo"
        // If the totals have failed to load, they are requested again once the list has loaded.
        onDataReached={() => void (totalsResult.failed && totalsResult.reload())}
        renderHeader={() => <VehStatisticsTotal data={totalsResult.data} />}
        renderRow={(vehicle) => <VehStatisticsItem item={vehicle} period={{ startTime, endTime }} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  period: { paddingHorizontal: px2dp(24) },
});
