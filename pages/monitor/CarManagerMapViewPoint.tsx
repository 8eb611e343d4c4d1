import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MapView, type MapViewHandle } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { QVHeader } from '@/common';

import { ParkingMarkTips } from './parts/MapTips';

/** Shows on the map where a vehicle stopped. */
export function CarManagerMapViewPoint({ route: { params } }: ScreenProps<'CarManagerMapViewPoint'>) {
  const { carNo, detail } = params;
  const map = useRef<MapViewHandle>(null);
  const [isTold, setIsTold] = useState(true);
  useEffect(() => {
    const view = map.current;
    view?.nativeMethod('onCreate', [{ zoomLevel: '9', mapType: '1' }]);
    view?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: [{ ...detail, title: detail.parkingTime, type: 1 }] }]);
    return () => view?.nativeMethod('onDestroy');
  }, [detail]);
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={carNo} style={styles.head} />
      <View style={styles.map}>
        <MapView ref={map} style={styles.map} />
        {isTold ? (
          <View style={styles.over}>
            <ParkingMarkTips markerDetail={detail} onClose={() => setIsTold(false)} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { borderBottomWidth: 0 },
  map: { flex: 1 },
  over: { position: 'absolute', top: px2dp(24), left: px2dp(24), right: px2dp(24) },
});
