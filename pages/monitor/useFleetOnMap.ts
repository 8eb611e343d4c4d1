import { type RefObject, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip } from '@/app/navigation';

import { type MonitoredVehicle, service } from './monitored';

export type MapFilter = { status: number | null; type: number | null; code: string | null };

const isPlaced = ({ lat, lgt }: MonitoredVehicle) => Boolean(Number(lat) && Number(lgt));
/**
 * A vehicle that reports only an address is not shown on the map. It still counts as located, because its device works.
 */
const isLocated = (vehicle: MonitoredVehicle) => isPlaced(vehicle) || Boolean(vehicle.address);

const marker = ({ carNo, lat, lgt, direction, online, carTypes }: MonitoredVehicle) => ({
  title: carNo,
  location: { latitude: lat, longitude: lgt },
  direction,
  carTypes,
  carState: { code: online === 1 ? 2 : 1 },
});

/**
 * Loads the vehicles that are in operation and have the location service, and shows those with coordinates on the map.
 */
export function useFleetOnMap(map: RefObject<MapViewHandle | null>) {
  const [known, setKnown] = useState<MonitoredVehicle[]>();
  const vehicles = known ?? [];
  const [isLost, setIsLost] = useState(false);
  // The filter reports its three values one after the other. `load` waits for all of them, and sends one request.
  const [asked] = useState({
    turn: 0,
    filter: { status: null, type: null, code: null } as MapFilter,
    /** Whether the map still has to move to the vehicles that the filter finds. */
    isSought: false,
  });

  async function load() {
    const turn = ++asked.turn;
    await Promise.resolve();
    if (turn !== asked.turn) return;
    const { status, type, code } = asked.filter;
    const reply = await api.fleet.getAllCarManagementInfo<{ list?: MonitoredVehicle[] } | null>({
      carNo: '',
      openLocation: service.opened,
      operationRela: 1,
      pageNo: 1,
      pageSize: 10_000,
      carState: status,
      type,
      areaCode: code,
    });
    if (turn !== asked.turn) return;
    setIsLost(!reply.success);
    if (!reply.success) return hidesErrorTip() ? undefined : tip(reply.msg);
    const found = reply.data?.list ?? [];
    setKnown(found);
    const monitorMarkers = found.filter(isPlaced).map(marker);
    map.current?.nativeMethod('DRAW_CLUSTER_MARKER', [{ monitorMarkers, isSearchResult: asked.isSought }]);
    asked.isSought = false;
  }
  return {
    load,
    isLoaded: Boolean(known),
    retry: isLost ? load : undefined,
    narrow<Key extends keyof MapFilter>(key: Key, value: MapFilter[Key]) {
      asked.filter = { ...asked.filter, [key]: value };
      asked.isSought = true;
      setKnown(undefined);
      void load();
    },
    carList: vehicles.filter(isLocated),
    carListNoAddress: vehicles.filter((vehicle) => !isLocated(vehicle)),
  };
}
