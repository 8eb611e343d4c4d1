/*
 * Loads the stops of a vehicle once for the given parameters and shows them as cards, or a picture
 * with a text if there are none. The route's parameters go through `useServerData` to `loadStops`,
 * which chooses between two requests, and `Loaded` passes the resulting list to the function that
 * draws it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { VehicleStop } from '@/business/tracking/apiTypes';
import { listFrom, Loaded, QVEmpty, QVHeader, Text, useServerData } from '@/common';

/**
 * The fallbacks keep the word "undefined" out of the texts. A stop without `parkingTime` shows
 * just "停车时长：".
 */
const StopCard = ({ parkingStartDate, parkingTime, address }: VehicleStop) => (
  <View style={styles.card}>
    <View style={styles.startRow}>
      <View style={styles.dot} />
      <Text style={styles.startTime}>{`开始时间：${parkingStartDate ?? ''}`}</Text>
    </View>
    <Text style={styles.text}>{`停车时长：${parkingTime ?? ''}`}</Text>
    <Text style={[styles.text, styles.place]}>{`地点：${address ?? ''}`}</Text>
  </View>
);

/**
 * A waybill id takes precedence, and the plate is then not sent. Without an id, or with an empty
 * one, the stops are looked up by plate. `period` holds whatever remains of the parameters, here
 * the two dates, and goes into either request unchanged.
 */
const loadStops = ({ carNo, transportId, ...period }: ScreenProps<'CarManagerParkingDetail'>['route']['params']) =>
  transportId
    ? api.supply.queryActualParking({ transportId, ...period })
    : api.supply.queryActualParkingByCarNo({ carNo, ...period });

/** Lists all stops of a vehicle in a time span, or during one waybill. */
export function CarManagerParkingDetail({ route: { params } }: ScreenProps<'CarManagerParkingDetail'>) {
  const { carNo, startDate, endDate, transportId } = params;
  // The parameters are named one by one because `loadStops` forwards everything it does not pick
  // out itself. Another route parameter passed here would end up in the request.
  const result = useServerData(listFrom(loadStops), { carNo, startDate, endDate, transportId });
  return (
    <View style={styles.page}>
      <QVHeader title={`${carNo}停车明细`} style={styles.header} />
      <Loaded result={result}>
        {(stops) =>
          stops.length ? (
            <ScrollView contentContainerStyle={styles.content}>
              {stops.map((stop, index) => (
                <StopCard key={index} {...stop} />
              ))}
            </ScrollView>
          ) : (
            <QVEmpty emptyImg="empty07" desc="暂无数据" boxStyle={styles.empty} />
          )
        }
      </Loaded>
    </View>
  );
}

/**
 * The dot's radius is half its side, 8 of 16, which makes it a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0 },
  content: { gap: px2dp(20), padding: px2dp(24), paddingBottom: px2dp(60) },
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  startRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8), backgroundColor: Colors.success4 },
  startTime: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  text: { marginTop: px2dp(12), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  place: { padding: px2dp(16), borderRadius: px2dp(8), backgroundColor: Colors.fill4 },
  empty: { marginTop: px2dp(160) },
});
