import { type RefObject, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useServerData } from '@/common';

import type { SourceVehicle, VideoDevice, WaybillStates } from './vehicle';

type Place = { type: number; lat?: number | string; lgt?: number | string };
type Track = {
  trajectoryInfo?: ({ location: { latitude: number; longitude: number }; direction?: number } & object)[] | null;
  status?: number;
} | null;

const marks: Record<number, string | undefined> = { 1: 'imgv_map_track_zhuang', 2: 'imgv_map_track_xie' };

function drawPlaces(map: MapViewHandle | null, places: Place[]) {
  const markers = places.flatMap((place) => {
    const iconName = marks[place.type];
    return iconName
      ? [{ iconName, pressIconName: iconName, lat: place.lat ?? '', lon: place.lgt ?? '', data: place }]
      : [];
  });
  map?.nativeMethod('ADD_MARKERS', [{ markers }]);
}

function drawTrack(map: MapViewHandle | null, of: string, { trajectoryInfo: points, status = -1 }: NonNullable<Track>) {
  if (!points) return;
  // The platform returns the newest point first, but the map needs the oldest first.
  map?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData: points.toReversed(), trackId: of }]);
  // Until the goods are delivered, the vehicle is shown at the end of the track, where it is now.
  if (status === 1 || status === 2) map?.nativeMethod('SET_CAR_MOVE_PROGRESS', [{ progress: '1' }]);
}

type Asked = { carNo: string; transportId?: string; enterpriseId?: string };

/** Loads a vehicle and one of its waybills, and draws the waybill's places and track on the map. */
export function useFollowedVehicle(map: RefObject<MapViewHandle | null>, asked: Asked) {
  const {
    data: info,
    loading,
    failureReason,
    reload,
  } = useServerData(() => api.fleet.getSourceCarManagementDetail<SourceVehicle>(asked), asked);
  const [states, setStates] = useState<WaybillStates>();
  const [device, setDevice] = useState<VideoDevice>();
  /** The vehicle for which a request got no reply. */
  const [lost, setLost] = useState<SourceVehicle>();
  const [tries, setTries] = useState(0);
  /**
   * The waybill that the page was opened for or, if there is none, the vehicle's current waybill. After a delivery, the
   * vehicle may already carry another customer's goods.
   */
  const waybillId = asked.transportId || info?.newestWaybillOnTransitVO?.waybillTransportId;
  /**
   * The waybill whose track is on the map. As long as there is none, the map is centred on the vehicle, because nothing
   * else shows where it is.
   */
  const centred = useRef<string>(undefined);

  // Clear all data of the previous waybill, even if the next waybill has no data yet.
  useEffect(
    () => () => {
      map.current?.nativeMethod('MAP_CLEAR_DRAW');
      setStates(undefined);
    },
    [waybillId, map],
  );
  useEffect(() => {
    if (!info) return;
    let isWanted = true;
    async function load<Data>(call: Promise<ServerReply<Data>>, take: (data: Data) => void) {
      const reply = await call;
      if (!isWanted) return;
      if (!reply.success) {
        // Only requests without a reply can be tried again: a refused request would be refused again.
        if (!reply.code) setLost(info);
        tip(reply.msg);
      } else if (reply.data) take(reply.data);
      return reply;
    }
    const { lat, lgt, trailerId, newestWaybillOnTransitVO } = info;
    if (lat && lgt && (!waybillId || waybillId !== centred.current)) {
      map.current?.nativeMethod('setCenter', [{ lat, lon: lgt }]);
    }
    if (waybillId) {
      const transportId = waybillId;
      void load(api.supply.getWaybillAddress<Place[]>({ transportId }), (places) => drawPlaces(map.current, places));
      void load(
        api.supply.getOrderSourceTrajectoryByTransId<Track>({ transportId, startDate: '', endDate: '' }),
        (track) => {
          if (!track) return;
          drawTrack(map.current, transportId, track);
          if (track.trajectoryInfo?.length) centred.current = transportId;
        },
      ).then((reply) => reply?.success && !reply.data && tip('暂无数据'));
      void load(api.fleet.getTransportStatusById<WaybillStates>({ transportId }), setStates);
    }
    const carId = newestWaybillOnTransitVO?.carId;
    if (carId) void load(api.fleet.getDeviceInfoByCarAndTrailer<VideoDevice>({ carId, trailerId }), setDevice);
    return () => {
      isWanted = false;
    };
  }, [info, waybillId, map, tries]);
  async function tryAgain() {
    setLost(undefined);
    setTries(tries + 1);
  }
  const retry = info ? lost === info && tryAgain : !loading && reload;

  return { info, waybillId, states, device, loading: loading && !info, retry: retry || undefined, failureReason };
}
