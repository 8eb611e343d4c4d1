/*
 * Loads the waybills of one vehicle in pages of five and draws each as a card. The plate number
 * from the route is the only condition sent with the request, and without it the page renders
 * nothing, not even its header.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { QVHeader, QVListView, StatRow, Text } from '@/common';

import type { Waybill } from './apiTypes';
import { RoutePlaces } from './parts/RoutePlaces';

/**
 * Takes the fields of a waybill as props, because renderRow spreads the record. The empty
 * fallbacks matter inside the template strings, where a missing value would be printed as
 * "undefined".
 */
const CarWaybillItem = ({ startTime, startPoint, endPoint, mileage, drivingTime, speed, waybillNo }: Waybill) => (
  <View style={styles.card}>
    <Text style={styles.text}>{`开始时间：${startTime ?? ''}`}</Text>
    <RoutePlaces start={startPoint} end={endPoint} />
    <StatRow
      stats={[
        ['行驶里程(km)', mileage],
        ['行驶时长', drivingTime],
        ['平均时速(km/h)', speed],
      ]}
    />
    <Text style={[styles.text, styles.waybillNo]}>{`运单号：${waybillNo ?? ''}`}</Text>
  </View>
);

/** Lists the waybills of a vehicle with distance, driving time and speed. */
export const CarManagerCarWaybill = ({ route: { params } }: ScreenProps<'CarManagerCarWaybill'>) =>
  params.carNo ? (
    <View style={styles.page}>
      <QVHeader title={params.carNo} style={styles.header} />
      <QVListView
        {...lists.fleet.getCarWaybill}
        params={{ carNo: params.carNo }}
        pageSize={5}
        keyProps="waybillNo"
        renderRow={(waybill) => <CarWaybillItem {...waybill} />}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  ) : null;

/**
 * In the card style, listCard is spread first so that the padding after it takes precedence.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0 },
  card: { ...listCard, padding: px2dp(24) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  waybillNo: { marginTop: px2dp(16) },
});
