import { type RefObject, useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { usePlayback } from '@/business/tracking';
import type { TrackRecord, VehicleStop } from '@/business/tracking/apiTypes';

import type { TimeSpan } from './track';

type TrackParams = TimeSpan & { carNo: string; transportId?: string };

const withoutSeconds = ({ startDate, endDate }: TimeSpan): TimeSpan => ({
  startDate: startDate.slice(0, 'YYYY-MM-DD HH:mm'.length),
  endDate: endDate.slice(0, 'YYYY-MM-DD HH:mm'.length),
});

/**
 * The platform has separate services for the tracks of vehicles and of waybills. Requests for the track of a waybill
 * contain times without seconds.
 */
const requestTrackAndStops = ({ carNo, transportId, ...span }: TrackParams) =>
  transportId
    ? ([
        api.supply.listWayBillTrajectory({ transportId, ...withoutSeconds(span) }),
        api.supply.queryActualParking({ transportId, ...span }),
      ] as const)
    : ([
        api.supply.queryParkingByCarNo({ carNo, ...span }),
        api.supply.queryActualParkingByCarNo({ carNo, ...span }),
      ] as const);

/**
 * Loads the track of a vehicle or of a single waybill, shows it on the map with its stops, and controls the playback.
 * `closeDetails` must close the details of a point that the user has tapped on the previous track.
 */
export function useTrack(mapRef: RefObject<MapViewHandle | null>, trackParams: TrackParams, closeDetails: () => void) {
  const [track, setTrack] = useState<TrackRecord>({});
  /** Undefined if the stops have not loaded. */
  const [stops, setStops] = useState<VehicleStop[]>();
  const [isLoading, setIsLoading] = useState(true);
  const [failure, setFailure] = useState<ServerReply>();
  const [latestRequest] = useState({ id: 0 });
  const playback = usePlayback(mapRef, track.trajectoryInfo?.length ?? 0);
  const paramsKey = JSON.stringify(trackParams);

  async function load() {
    const requestId = ++latestRequest.id;
    setIsLoading(true);
    closeDetails();
    const [trackReply, stopsReply] = await Promise.all(requestTrackAndStops(trackParams));
    if (requestId !== latestRequest.id) return;
    setIsLoading(false);
    const failedReply = [trackReply, stopsReply].find(({ success }) => !success);
    if (failedReply) tip(failedReply.msg);
    setFailure(failedReply);
    const record = (trackReply.success && trackReply.data) || {};
    const newStops = stopsReply.success ? (stopsReply.data ?? []) : undefined;
    setTrack(record);
    setStops(newStops);
    playback.resetState();
    // The user may have tapped a point on the previous track while this one was loading.
    closeDetails();
    mapRef.current?.nativeMethod('SET_TRACK_MARKERS', [{ trackMarkers: newStops ?? [] }]);
    mapRef.current?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData: record.trajectoryInfo ?? [] }]);
    if (trackReply.success && !record.trajectoryInfo?.length) tip('暂无数据');
  }
  const loadRef = useLatest(load);
  useEffect(() => {
    void loadRef.current();
    return () => void latestRequest.id++;
  }, [paramsKey, latestRequest, loadRef]);

  return {
    track: { ...track, carNo: trackParams.carNo },
    stops,
    playback,
    loadingProps: { isLoading, onRetry: failure && load, reason: failure?.isLost ? undefined : failure?.msg },
  };
}
