/*
 * Draws each offline vehicle as a card with its plate, a tag and three labelled rows, and hands
 * this row and the list definition to `VehicleSearchList`, which does the rest.
 */
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, listCard, px2dp } from '@/app/theme';
import { LabelRows, QVTag, Text } from '@/common';

import type { OfflineVehicle } from './apiTypes';
import { VehicleSearchList } from './parts/VehicleSearchList';

/**
 * The tag is the same on every card, because no state is read from the record: being in this list
 * is what marks a vehicle as offline.
 */
const CarOfflineItem = ({ carNo, lastTime, offlineTime, address }: OfflineVehicle) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Text style={styles.plate}>{carNo}</Text>
      <QVTag name="已离线" type="denger" />
    </View>
    <LabelRows
      rows={[
        ['离线时间：', lastTime],
        ['离线时长：', offlineTime],
        ['地理位置：', address],
      ]}
      rowStyle={styles.row}
      valueStyle={styles.value}
    />
  </View>
);

/** Lists vehicles whose device is offline. */
export const CarManagerOffLineServer = () => (
  <VehicleSearchList {...lists.fleet.listCarOffline} renderRow={(item) => <CarOfflineItem {...item} />} />
);

/**
 * `listCard` is spread first, so the padding given here wins over one it might contain.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: px2dp(8) },
  plate: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  row: { justifyContent: 'flex-start', paddingVertical: px2dp(6) },
  value: { textAlign: 'left' },
});
