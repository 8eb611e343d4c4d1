import { type RefObject, useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useServerData } from '@/common';

import type { Place, Track, VehicleParams } from './apiTypes';
import type { SourceVehicle, VideoDevice, WaybillStatusHistory } from './vehicle';

const markerIcons: Record<number, string | undefined> = { 1: 'imgv_map_track_zhuang', 2: 'imgv_map_track_xie' };

function drawPlaces(map: MapViewHandle | null, places: Place[]) {
  const markers = places.flatMap((place) => {
    const iconName = markerIcons[place.type];
    return iconName
      ? [{ iconName, pressIconName: iconName, lat: place.lat ?? '', lon: place.lgt ?? '', data: place }]
      : [];
  });
  map?.nativeMethod('ADD_MARKERS', [{ markers }]);
}

function drawTrack(map: MapViewHandle | null, trackId: string, { trajectoryInfo: points, status = -1 }: Track) {
  if (!points) return;
  // The platform returns the newest point first, but the map needs the oldest first.
  map?.nativeMethod('DRAW_LINE_AND_CAR_MOVE', [{ trackData: points.toReversed(), trackId }]);
  // Until the goods are delivered, the vehicle is shown at the end of the track, where it is now.
  if (status === 1 || status === 2) map?.nativeMethod('SET_CAR_MOVE_PROGRESS', [{ progress: '1' }]);
}

/** Loads a vehicle and one of its waybills, and draws the waybill's places and track on the map. */
export function useFollowedVehicle(mapRef: RefObject<MapViewHandle | null>, vehicleParams: VehicleParams) {
  const {
    data: info,
    loading,
    failureReason,
    reload,
  } = useServerData(api.fleet.getSourceCarManagementDetail, vehicleParams);
  const [statusHistory, setStatusHistory] = useState<WaybillStatusHistory>();
  const [videoDevice, setVideoDevice] = useState<VideoDevice>();
  /** The vehicle for which a request got no reply. */
  const [vehicleWithLostReply, setVehicleWithLostReply] = useState<SourceVehicle>();
  const [retryCount, setRetryCount] = useState(0);
  /**
   * The waybill that the page was opened for or, if there is none, the vehicle's current waybill. After a delivery, the
   * vehicle may already carry another customer's goods.
   */
  const waybillId = vehicleParams.transportId || info?.newestWaybillOnTransitVO?.waybillTransportId;
  /**
   * The waybill whose track is on the map. As long as there is none, the map is centred on the vehicle, because nothing
   * else shows where it is.
   */
  const trackWaybillIdRef = useRef<string>(undefined);

  // Clear all data of the previous waybill, even if the next waybill has no data yet.
  useEffect(
    () => () => {
      mapRef.current?.nativeMethod('MAP_CLEAR_DRAW');
      setStatusHistory(undefined);
    },
    [waybillId, mapRef],
  );
  useEffect(() => {
    if (!info) return;
    let isCurrent = true;
    async function load<Data>(request: Promise<ServerReply<Data>>, onData: (data: Data) => void) {
      const reply = await request;
      if (!isCurrent) return;
      if (!reply.success) {
        // Only requests without a reply can be tried again: a refused request would be refused again.
        if (reply.isLost) setVehicleWithLostReply(info);
        tip(reply.msg);
      } else if (reply.data) onData(reply.data);
      return reply;
    }
    const { lat, lgt, trailerId, newestWaybillOnTransitVO } = info;
    if (lat && lgt && (!waybillId || waybillId !== trackWaybillIdRef.current)) {
      mapRef.current?.nativeMethod('setCenter', [{ lat, lon: lgt }]);
    }
    if (waybillId) {
      const transportId = waybillId;
      void load(api.supply.getWaybillAddress({ transportId }), (places) => drawPlaces(mapRef.current, places));
      void load(api.supply.getOrderSourceTrajectoryByTransId({ transportId, startDate: '', endDate: '' }), (track) => {
        if (!track) return;
        drawTrack(mapRef.current, transportId, track);
        if (track.trajectoryInfo?.length) trackWaybillIdRef.current = transportId;
      }).then((reply) => reply?.success && !reply.data && tip('暂无数据'));
      void load(api.fleet.getTransportStatusById({ transportId }), setStatusHistory);
    }
    const carId = newestWaybillOnTransitVO?.carId;
    if (carId) void load(api.fleet.getDeviceInfoByCarAndTrailer({ carId, trailerId }), setVideoDevice);
    return () => {
      isCurrent = false;
    };
  }, [info, waybillId, mapRef, retryCount]);
  async function reloadWaybill() {
    setVehicleWithLostReply(undefined);
    setRetryCount(retryCount + 1);
  }
  const retry = info ? vehicleWithLostReply === info && reloadWaybill : !loading && reload;

  return {
    info,
    waybillId,
    statusHistory,
    videoDevice,
    loading: loading && !info,
    retry: retry || undefined,
    failureReason,
  };
}
