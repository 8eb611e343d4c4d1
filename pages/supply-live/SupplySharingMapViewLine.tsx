import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { api } from '@/app/api';
import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { type ScreenProps, tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { withProgress } from '@/common';

import { MapFrame } from './parts/MapFrame';
import { PlaybackPanel, type TrackRecord } from './parts/PlaybackPanel';
import { TrackTimeRangePicker } from './parts/TrackTimeRangePicker';

/** Plays back how a waybill was driven, with the places where the vehicle was parked. */
export function SupplySharingMapViewLine({ route: { params } }: ScreenProps<'SupplySharingMapViewLine'>) {
  const { transportId } = params;
  const map = useRef<MapViewHandle>(null);
  const { bottom } = useSafeAreaInsets();
  const [range, setRange] = useState({ startDate: '', endDate: '' });
  const [track, setTrack] = useState<TrackRecord>({});
  const [progress, setProgress] = useState(0);
  const [isPlaying, setIsPlaying] = useState(false);
  const [isAsking, setIsAsking] = useState(false);

  useEffect(() => {
    let isWanted = true;
    const asked = { transportId, ...range };
    void withProgress('正在加载中...', async () => {
      const reply = await api.supply.listWayBillTrajectory<TrackRecord | null>(asked);
      if (!isWanted) return;
      if (!reply.success) return tip(reply.msg);
      setTrack(reply.data ?? {});
      if (!reply.data?.trajectoryInfo) return;
      map.current?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData: reply.data.trajectoryInfo }]);
      setProgress(0);
      setIsPlaying(false);
    });
    void api.supply.queryActualParking<object[] | null>(asked).then((reply) => {
      if (!isWanted) return;
      if (reply.success) map.current?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: reply.data ?? [] }]);
      else tip(reply.msg);
    });
    return () => {
      isWanted = false;
    };
  }, [transportId, range]);

  useNativeEventEmitter('MAP_TRACK_CAR_PROGRESS', (now) => {
    setProgress(now.progress);
    if (now.progress >= 1) setIsPlaying(false);
  });

  function play() {
    setIsPlaying(!isPlaying);
    if (isPlaying) return map.current?.nativeMethod('TRACK_PAUSE_CAR');
    if (progress < 1) return map.current?.nativeMethod('TRACK_RESUME_CAR');
    setProgress(0);
    map.current?.nativeMethod('SET_CAR_RESUME_MOVE', [{ progress: '0' }]);
  }
  function drop(to: number) {
    setIsPlaying(true);
    map.current?.nativeMethod('SET_CAR_RESUME_MOVE', [{ progress: String(to) }]);
  }

  return (
    <MapFrame view={map} start={{ mapType: '1' }}>
      <View pointerEvents="box-none" style={[styles.foot, { bottom: bottom + px2dp(24) }]}>
        <PlaybackPanel
          track={track}
          progress={progress}
          isPlaying={isPlaying}
          onPlay={play}
          onDrag={(to) => map.current?.nativeMethod('SET_CAR_MOVE_PROGRESS', [{ progress: String(to) }])}
          onDropped={drop}
          range={range}
          onRange={() => setIsAsking(true)}
        />
      </View>
      {isAsking ? (
        <TrackTimeRangePicker
          {...range}
          onChange={() => setIsAsking(false)}
          search={(startDate, endDate) => setRange({ startDate, endDate })}
        />
      ) : null}
    </MapFrame>
  );
}

const styles = StyleSheet.create({ foot: { position: 'absolute', left: px2dp(24), right: px2dp(24) } });
