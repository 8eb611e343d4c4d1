/*
 * Shows a searchable list of vehicles under a header with vehicle counts. The search text is a
 * request parameter, so the filtering is left to the platform. `useListSummary` links list and
 * header: its `listProps` go to the list, and the summary it returns fills the header.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { QVListView, SearchFilterBar, Text, useListSummary } from '@/common';

import { CarCard } from './parts/CarCard';
import { TransportCapacitySummary, type VehicleCounts } from './parts/TransportCapacitySummary';

/**
 * An empty text gets a dash just like a missing one, so a vehicle without a second driver shows
 * "副驾驶：- -".
 */
const renderDriver = (role: string, name?: string, mobile?: string) => (
  <Text style={styles.driver}>{`${role}：${name || '-'} ${mobile || '-'}`}</Text>
);

/** The list of vehicles that the company can dispatch, with their drivers. */
export function MyTransportAbility() {
  // Named after the request parameter, so that it can be passed in `params` in shorthand form.
  const [carNoOrDriverMobileOrName, setSearch] = useState('');
  // The empty object lets the header render before a summary is there.
  const { summary: vehicleCounts = {}, listProps } = useListSummary<VehicleCounts>();
  return (
    <View style={styles.page}>
      <SearchFilterBar placeholder="请输入车牌号或司机姓名搜索" onChange={setSearch} />
      <QVListView
        {...lists.supply.pageTransportCapacityAndStatistics}
        params={{ carNoOrDriverMobileOrName }}
        keyProps="carNo"
        {...listProps}
        renderHeader={() => <TransportCapacitySummary data={vehicleCounts} />}
        renderRow={(car) => (
          <CarCard
            carNo={car.carNo}
            cooperationType={car.carCooperationType}
            trailerCarNo={car.trailerCarNo}
            tags={[car.tcarType, car.tvehicleLength]}
          >
            {renderDriver('主驾驶', car.driverName, car.driverMobile)}
            {renderDriver('副驾驶', car.copilotName, car.copilotMobile)}
          </CarCard>
        )}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  driver: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
