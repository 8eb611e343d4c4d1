/*
 * Combines the plate number from the route with two separate pieces of state, the places and the
 * other filters, into the parameters of one list. The filter bar reports each piece through its
 * own callback, so a change to one leaves the other as it was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { loadGoodsTypeOptions } from '@/business/goods';
import { PlaceFilterBar } from '@/business/source';
import { QVListView, toDateTimeRange } from '@/common';

import { CarWaybillHistoryItem } from './parts/CarWaybillHistoryItem';

/**
 * The position of a name is the value sent to the server: '待接单' is 0 and '作废' is 5. Inserting or
 * moving a name would shift the values after it.
 */
const states = ['待接单', '待运输', '运输中', '已送达', '已完成', '作废'];

/**
 * The keys are the names under which onFilterChange receives the choices, so a renamed key must be
 * renamed there too.
 */
const sections = {
  statusList: { title: '运单状态', multiple: true, options: states.map((name, val) => ({ name, val })) },
  period: { title: '创建时间', ranges: ['今天', '近3天', '近7天', '近1月'], countsMonthsAs30Days: true },
  orderMode: {
    title: '是否甩挂',
    options: [
      { name: '是', val: '2' },
      { name: '否', val: '1' },
    ],
  },
  goodsName: { title: '货物', options: loadGoodsTypeOptions },
} as const;

/** Lists the waybills of one vehicle, with filters. */
export function CarManagerHistoricalWaybillServer({
  route: { params },
}: ScreenProps<'CarManagerHistoricalWaybillServer'>) {
  const [places, setPlaces] = useState({ startAddress: '', endAddress: '' });
  // Nothing is filtered at first. The orderMode starts as null but becomes '' once the bar has
  // reported filters without a choice for it.
  const [filter, setFilter] = useState<Partial<ListParams<'fleet.getFleetCarWaybill'>>>({
    time1: '',
    time2: '',
    statusList: [],
    orderMode: null,
    goodsName: '',
  });
  return (
    <View style={styles.page}>
      <PlaceFilterBar
        sections={sections}
        submitOnReset
        onPlacesChange={setPlaces}
        onFilterChange={({ statusList, period, orderMode = '', goodsName = '' }) => {
          // Ignore a period if only one of its two dates is set.
          const hasBothDates = period.startTime && period.endTime;
          const { startTime, endTime } = toDateTimeRange(hasBothDates ? period : { startTime: '', endTime: '' });
          // Replaces the whole object, so a key left out here would no longer be sent. The list
          // expects the start and end as time1 and time2.
          setFilter({ time1: startTime, time2: endTime, statusList, orderMode, goodsName });
        }}
      />
      {params.carNo ? (
        <QVListView
          {...lists.fleet.getFleetCarWaybill}
          params={{ carNo: params.carNo, ...filter, ...places }}
          keyProps="transportId"
          noMoreText=" "
          renderRow={(waybill) => <CarWaybillHistoryItem {...waybill} />}
          emptyText="暂未搜索到相关信息"
          emptyImg="empty03"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
