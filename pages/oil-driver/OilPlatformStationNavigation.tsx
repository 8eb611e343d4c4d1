import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { api } from '@/app/api';
import { useNativeEventEmitter } from '@/app/host';
import { MapView, type MapViewHandle } from '@/app/host/views';
import { goTo, type ScreenProps, useResult } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { BackImageOn, locate, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { NearbyStationCard } from './parts/NearbyStationCard';
import { markerOf, type Station, stationTypes } from './stations';

type Point = { longitude?: number; latitude?: number };

const circle = { radius: '5000', fillColor: '#1A2A64F4', strokeColor: '#2A64F4', strokeWidth: '5' };

/** The stations that take a card, on the map around the driver or around a place that he has searched for. */
export function OilPlatformStationNavigation({ route }: ScreenProps<'OilPlatformStationNavigation'>) {
  const { current, latelyOilStation } = route.params;
  const { top } = useSafeAreaInsets();
  const map = useRef<MapViewHandle>(null);
  const [station, setStation] = useState<Station | undefined>(latelyOilStation);
  const [place, setPlace] = useState('');
  const turn = useRef(0);

  async function lookAround(point: Point) {
    const [longitude, latitude] = [Number(point.longitude), Number(point.latitude)];
    const mine = ++turn.current;
    map.current?.nativeMethod('setCenter', [{ lat: latitude, lon: longitude }]);
    map.current?.nativeMethod('drawCircle', [{ ...circle, longitude, latitude }]);
    const reply = await api.rebate.pageOilStation<{ list?: Station[] } | null>({
      pageSize: 1000,
      pageNo: 1,
      longitude,
      latitude,
      stationTypeList: stationTypes[current],
    });
    if (!reply.success || mine !== turn.current) return;
    const markers = (reply.data?.list ?? []).map((one) => markerOf(one, current));
    map.current?.nativeMethod('ADD_MARKERS', [{ markers }]);
  }

  useEffect(() => {
    const view = map.current;
    view?.nativeMethod('onCreate', [{ zoomLevel: '20' }]);
    void locate('latitude').then((position) => position && lookAround(position));
    return () => view?.nativeMethod('onDestroy');
    // Once: the card's kind does not change while the page is open.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useNativeEventEmitter('MARKER_CLICK_RESULT', (tapped) => setStation(tapped as Station));
  useResult('getSearchName', (found) => {
    setPlace(found.name ?? '');
    void lookAround(found);
  });

  return (
    <View style={styles.page}>
      <MapView ref={map} style={styles.map} />
      <View style={[styles.head, { top: top + px2dp(16) }]}>
        <BackImageOn style={styles.back} />
        <Touchable
          accessibilityRole="button"
          onPress={() => goTo('StationMapSearchAdress', { current })}
          style={styles.search}
        >
          <Picture name="position" />
          <Text numberOfLines={1} style={styles.place}>
            {place || '地址搜索'}
          </Text>
          <Text style={styles.divider}>|</Text>
          <Text style={styles.searchText}>搜索</Text>
        </Touchable>
      </View>
      <NearbyStationCard
        station={station}
        onMore={() => goTo('OilPlatformMoreStation', { current })}
        onLocate={() => map.current?.nativeMethod('startLocation')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  map: { flex: 1 },
  head: { position: 'absolute', left: px2dp(24), right: px2dp(24), flexDirection: 'row', gap: px2dp(16) },
  back: { borderRadius: px2dp(44), backgroundColor: '#FFF', ...viewShadow },
  search: {
    flex: 1,
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(44),
    backgroundColor: '#FFF',
    ...viewShadow,
  },
  place: { flex: 1, fontSize: px2dp(28), color: Colors.text4 },
  divider: { fontSize: px2dp(28), color: Colors.border2 },
  searchText: { fontSize: px2dp(28), color: Colors.primary4 },
});
