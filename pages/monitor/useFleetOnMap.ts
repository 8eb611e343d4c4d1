import { type RefObject, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip } from '@/app/navigation';

import { locationServiceStateCodes, type MonitoredVehicle } from './monitored';

export type MapFilter = { status: number | null; type: number | null; code: string | null };

const hasCoordinates = ({ lat, lgt }: MonitoredVehicle) => Boolean(Number(lat) && Number(lgt));
/**
 * A vehicle that reports only an address is not shown on the map. It still counts as located, because its device works.
 */
const isLocated = (vehicle: MonitoredVehicle) => hasCoordinates(vehicle) || Boolean(vehicle.address);

const toMarker = ({ carNo, lat, lgt, direction, online, carTypes }: MonitoredVehicle) => ({
  title: carNo,
  location: { latitude: lat, longitude: lgt },
  direction,
  carTypes,
  carState: { code: online === 1 ? 2 : 1 },
});

/**
 * Loads the vehicles that are in operation and have the location service, and shows those with coordinates on the map.
 */
export function useFleetOnMap(mapRef: RefObject<MapViewHandle | null>) {
  const [loadedVehicles, setLoadedVehicles] = useState<MonitoredVehicle[]>();
  const vehicles = loadedVehicles ?? [];
  const [hasFailed, setHasFailed] = useState(false);
  // The filter reports its three values one after the other. `load` waits for all of them, and sends one request.
  const [latestRequest] = useState({
    id: 0,
    filter: { status: null, type: null, code: null } as MapFilter,
    /** Whether the map still has to move to the vehicles that the filter finds. */
    shouldMoveMap: false,
  });

  async function load() {
    const requestId = ++latestRequest.id;
    await Promise.resolve();
    if (requestId !== latestRequest.id) return;
    const { status, type, code } = latestRequest.filter;
    const reply = await api.fleet.getAllCarManagementInfo({
      carNo: '',
      openLocation: locationServiceStateCodes.active,
      operationRela: 1,
      pageNo: 1,
      pageSize: 10_000,
      carState: status,
      type,
      areaCode: code,
    });
    if (requestId !== latestRequest.id) return;
    setHasFailed(!reply.success);
    if (!reply.success) return hidesErrorTip() ? undefined : tip(reply.msg);
    const newVehicles = reply.data?.list ?? [];
    setLoadedVehicles(newVehicles);
    const monitorMarkers = newVehicles.filter(hasCoordinates).map(toMarker);
    mapRef.current?.nativeMethod('DRAW_CLUSTER_MARKER', [
      { monitorMarkers, isSearchResult: latestRequest.shouldMoveMap },
    ]);
    latestRequest.shouldMoveMap = false;
  }
  return {
    load,
    isLoaded: Boolean(loadedVehicles),
    retry: hasFailed ? load : undefined,
    changeFilter<Key extends keyof MapFilter>(key: Key, value: MapFilter[Key]) {
      latestRequest.filter = { ...latestRequest.filter, [key]: value };
      latestRequest.shouldMoveMap = true;
      setLoadedVehicles(undefined);
      void load();
    },
    carList: vehicles.filter(isLocated),
    carListNoAddress: vehicles.filter((vehicle) => !isLocated(vehicle)),
  };
}
