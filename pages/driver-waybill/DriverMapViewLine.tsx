/*
 * Draws the route driven for one waybill on a native map, with the waybill's progress in panels
 * over it. The waybill number from the route is the key of the request. The track goes to the map
 * through its ref, as a native command, while the rest of the reply drives the React side: the
 * loading state, the failure message and the panels.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { MapView, type MapViewHandle } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { MapLoadFailed, MapLoading } from '@/business/tracking';
import { BackImageOn, EdgeToEdge, useServerData } from '@/common';

import { TrajectoryPanels } from './parts/TrajectoryPanels';

/** A map of the route that a waybill's truck has driven, with the progress of the waybill. */
export function DriverMapViewLine({ route }: ScreenProps<'DriverMapViewLine'>) {
  const { waybillNo } = route.params;
  const mapRef = useRef<MapViewHandle>(null);
  // The empty dependency list runs this once after mounting, when the ref is already set. The draw
  // command below waits for a reply, so it follows this one.
  useEffect(() => mapRef.current?.nativeMethod('onCreate', [{ mapType: '1' }]), []);

  const { data, failed, failureReason, loading, reload } = useServerData(async (trackId: string | undefined) => {
    const reply = await api.supply.getTrajectoryByWaybillNo({ waybillNo: trackId });
    // A failed reply or a missing track becomes an empty list. Nothing is drawn then, but the
    // reply is still returned, so that the hook can report the failure.
    const trackData = (reply.success && reply.data?.trajectoryInfo) || [];
    if (trackData.length) {
      // `carIndex` receives the last point itself, not its position: of three points, the third.
      mapRef.current?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData, carIndex: trackData.at(-1), trackId }]);
    }
    return reply;
  }, waybillNo);

  // The panels cover the lower part of the page. While they are shown, the map is shorter, so that the whole track
  // stays visible.
  const leavesRoomForPanels = !data || Boolean(data.waybillState);
  // Without data the map is already short, so it keeps its size when the panels appear. It takes
  // the full height once data without a `waybillState` has arrived.
  return (
    <View style={styles.fill}>
      <EdgeToEdge style={leavesRoomForPanels && styles.abovePanels}>
        <MapView ref={mapRef} style={styles.fill} />
      </EdgeToEdge>
      <View style={styles.backButton}>
        <BackImageOn icon="white" />
      </View>
      {loading ? <MapLoading /> : null}
      {failed && !loading ? (
        <MapLoadFailed onRetry={reload} reason={failureReason} style={styles.failureMessage} />
      ) : null}
      {data?.waybillState ? <TrajectoryPanels trajectory={data} steps={data.waybillState} /> : null}
    </View>
  );
}

/**
 * The radius of 36 is half of the side of 72, which makes the back button a circle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: '#E9EDF2' },
  abovePanels: { bottom: px2dp(240) },
  failureMessage: { position: 'absolute', left: px2dp(24), right: px2dp(24), bottom: px2dp(24) },
  backButton: {
    position: 'absolute',
    top: px2dp(16),
    left: px2dp(24),
    width: px2dp(72),
    height: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(36),
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
