import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  mapFooterStyle,
  MapFrame,
  MapLoadFailed,
  MapLoading,
  PlaybackPanel,
  TrackTimeRangePicker,
  usePlayback,
} from '@/business/tracking';
import { Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

const formatTime = (time: string) => dayjs(time).format('YYYY年MM月DD日 HH:mm');

/** Replays the route of a waybill, with the places where the vehicle was parked. */
export function SupplySharingMapViewLine({ route: { params } }: ScreenProps<'SupplySharingMapViewLine'>) {
  const { transportId } = params;
  const mapRef = useRef<MapViewHandle>(null);
  const [range, setRange] = useState({ startDate: '', endDate: '' });
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const trackParams = { transportId, ...range };
  const trackResult = useServerData(api.supply.listWayBillTrajectory, trackParams);
  const parkingResult = useServerData(api.supply.queryActualParking, trackParams);
  const playback = usePlayback(mapRef, trackResult.data?.trajectoryInfo?.length ?? 0);
  const failedResults = [trackResult, parkingResult].filter(({ failed }) => failed);

  const drawTrackRef = useLatest((trackData: object[]) => {
    mapRef.current?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData, trackId: JSON.stringify(trackParams) }]);
    playback.resetState();
  });
  // Draw an empty track, too: otherwise the track of the previous time range would stay on the map.
  useEffect(() => {
    if (!trackResult.loading) drawTrackRef.current(trackResult.data?.trajectoryInfo ?? []);
  }, [trackResult.loading, trackResult.data, drawTrackRef]);
  useEffect(() => {
    if (!parkingResult.loading)
      mapRef.current?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: parkingResult.data ?? [] }]);
  }, [parkingResult.loading, parkingResult.data]);

  return (
    <MapFrame mapRef={mapRef} initialOptions={{ mapType: '1' }}>
      {trackResult.loading ? <MapLoading /> : null}
      <View pointerEvents="box-none" style={mapFooterStyle}>
        <PlaybackPanel track={trackResult.data ?? {}} playback={playback}>
          {failedResults.length ? (
            <MapLoadFailed
              onRetry={() => Promise.all(failedResults.map(({ reload }) => reload()))}
              reason={failedResults[0].failureReason}
              style={styles.panelRow}
            />
          ) : null}
          <Touchable accessibilityRole="button" onPress={() => setIsPickerOpen(true)} style={styles.panelRow}>
            <Picture name="iconTime" size={px2dp(32)} />
            <Text style={styles.rangeText}>
              {range.startDate ? `${formatTime(range.startDate)}-${formatTime(range.endDate)}` : '自定义时间筛选'}
            </Text>
            <Picture name="iconRightGray02" size={px2dp(24)} />
          </Touchable>
        </PlaybackPanel>
      </View>
      {isPickerOpen ? (
        <TrackTimeRangePicker
          kind="minutes"
          {...range}
          onClose={() => setIsPickerOpen(false)}
          search={(startDate, endDate) => setRange({ startDate, endDate })}
        />
      ) : null}
    </MapFrame>
  );
}

const styles = StyleSheet.create({
  panelRow: {
    minHeight: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginTop: px2dp(12),
    paddingHorizontal: px2dp(16),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  rangeText: { flex: 1, fontSize: px2dp(25), lineHeight: px2dp(36), color: Colors.text4 },
});
