import { type RefObject, useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { type TrackRecord, usePlayback } from '@/business/tracking';

import type { Parking, Span } from './track';

type Asked = Span & { carNo: string; transportId?: string };

const toMinute = ({ startDate, endDate }: Span): Span => ({
  startDate: startDate.slice(0, 'YYYY-MM-DD HH:mm'.length),
  endDate: endDate.slice(0, 'YYYY-MM-DD HH:mm'.length),
});

/**
 * The platform has separate services for the tracks of vehicles and of waybills. Requests for the track of a waybill
 * contain times without seconds.
 */
const servicesFor = ({ carNo, transportId, ...span }: Asked) =>
  transportId
    ? ([
        api.supply.listWayBillTrajectory<TrackRecord | null>({ transportId, ...toMinute(span) }),
        api.supply.queryActualParking<Parking[] | null>({ transportId, ...span }),
      ] as const)
    : ([
        api.supply.queryParkingByCarNo<TrackRecord | null>({ carNo, ...span }),
        api.supply.queryActualParkingByCarNo<Parking[] | null>({ carNo, ...span }),
      ] as const);

/**
 * Loads the track of a vehicle or of a single waybill, shows it on the map with its stops, and controls the playback.
 * `onLeave` must close the details of a point that the user has tapped on the previous track.
 */
export function useTrack(map: RefObject<MapViewHandle | null>, asked: Asked, onLeave: () => void) {
  const [track, setTrack] = useState<TrackRecord>({});
  /** Undefined if the stops have not loaded. */
  const [parkings, setParkings] = useState<Parking[]>();
  const [isLoading, setIsLoading] = useState(true);
  const [lost, setLost] = useState<ServerReply>();
  const [newest] = useState({ turn: 0 });
  const playback = usePlayback(map, track.trajectoryInfo?.length ?? 0);
  const about = JSON.stringify(asked);

  async function load() {
    const turn = ++newest.turn;
    setIsLoading(true);
    onLeave();
    const [found, stops] = await Promise.all(servicesFor(asked));
    if (turn !== newest.turn) return;
    setIsLoading(false);
    const refused = [found, stops].find(({ success }) => !success);
    if (refused) tip(refused.msg);
    setLost(refused);
    const record = (found.success && found.data) || {};
    const parked = stops.success ? (stops.data ?? []) : undefined;
    setTrack(record);
    setParkings(parked);
    playback.rewind();
    // The user may have tapped a point on the previous track while this one was loading.
    onLeave();
    map.current?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: parked ?? [] }]);
    map.current?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData: record.trajectoryInfo ?? [] }]);
    if (found.success && !record.trajectoryInfo?.length) tip('暂无数据');
  }
  const start = useLatest(load);
  useEffect(() => {
    void start.current();
    return () => void newest.turn++;
  }, [about, newest, start]);

  return {
    track: { ...track, carNo: asked.carNo },
    parkings,
    playback,
    progress: { isLoading, onRetry: lost && load, reason: lost?.code ? lost.msg : undefined },
  };
}
