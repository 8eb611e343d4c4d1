/*
 * Draws one stop on a native map and lays a closable tip with the details of the same stop over
 * it. The route's `detail` feeds both: an effect sends it to the map as a marker through the ref,
 * while the tip gets it as a prop.
 */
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
  const mapRef = useRef<MapViewHandle>(null);
  const [isTipOpen, setIsTipOpen] = useState(true);
  // The commands need the mounted map, so they run in an effect. `onCreate` goes first and the
  // marker second. A new `detail` destroys the map and repeats both steps.
  useEffect(() => {
    const map = mapRef.current;
    map?.nativeMethod('onCreate', [{ zoomLevel: '9', mapType: '1' }]);
    map?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: [{ ...detail, title: detail.parkingTime, type: 1 }] }]);
    // Uses the captured `map`, because React may already have cleared the ref when this cleanup
    // runs.
    return () => map?.nativeMethod('onDestroy');
  }, [detail]);
  return (
    <View style={{ flex: 1 }}>
      <QVHeader title={carNo} style={styles.header} />
      <View style={styles.fill}>
        <MapView ref={mapRef} style={styles.fill} />
        {isTipOpen ? (
          <View style={styles.tip}>
            <ParkingMarkTips markerDetail={detail} onClose={() => setIsTipOpen(false)} />
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 0 },
  fill: { flex: 1 },
  tip: { position: 'absolute', top: px2dp(24), left: px2dp(24), right: px2dp(24) },
});
