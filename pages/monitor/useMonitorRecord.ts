import { type RefObject, useEffect, useState } from 'react';

import { useLatest, useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip, useReloadOnFocus } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { isSame } from '@/common/data/isSame';

import type { MonitorRecord } from './monitored';

type Options = {
  /** `isFirst` is false for a vehicle that was tapped on the map. */
  load: (carNo: string, isFirst: boolean) => Promise<ServerReply<MonitorRecord>>;
  /** Converts the record into the form that the map and the card need. */
  complete?: (record: MonitorRecord) => MonitorRecord;
  isDrawn?: (record: MonitorRecord) => boolean;
};

/** Shows one vehicle on the map and keeps it up to date. Tapping another vehicle shows that one instead. */
export function useMonitorRecord(map: RefObject<MapViewHandle | null>, carNo: string, options: Options) {
  const { load, complete = (record) => record, isDrawn = () => true } = options;
  const [vehicle, setVehicle] = useState<MonitorRecord>();
  const [isShown, setIsShown] = useState(true);
  const [lost, setLost] = useState<{ onRetry: () => Promise<unknown>; reason?: string }>();
  const [isLoading, setIsLoading] = useState(true);
  const [newest] = useState({ turn: 0, asked: [carNo, true] as [plate: string, isFirst: boolean] });

  async function show(plate: string, isFirst = false) {
    const isRenewal = hidesErrorTip();
    const turn = ++newest.turn;
    newest.asked = [plate, isFirst];
    if (!isRenewal) setIsLoading(true);
    const reply = await load(plate, isFirst);
    if (turn !== newest.turn) return;
    setIsLoading(false);
    const isFound = reply.success && Boolean(reply.data);
    if (isRenewal && !isFound) return;
    const why = reply.success ? '暂无数据' : reply.msg;
    setLost(isFound ? undefined : { onRetry: () => show(plate, isFirst), reason: reply.code ? why : undefined });
    if (!reply.success || !reply.data) return tip(why);
    const found = complete(reply.data);
    // If the vehicle has not moved since the last request, it keeps its `location` object, so that the map does not
    // jump back to the vehicle.
    const isStill = (now?: MonitorRecord) => isRenewal && isSame(now?.location, found.location);
    setVehicle((previous) => (isStill(previous) ? { ...found, location: previous?.location } : found));
    if (!isRenewal) setIsShown(true);
    if (!isDrawn(reply.data)) return;
    map.current?.nativeMethod('DRAW_MONITOR_MARKER', [{ monitorMarkers: [found] }]);
  }
  // The card can cover half the screen of a small phone, so the map centres the vehicle in the part above the card.
  const [covered, setCovered] = useState(0);
  const place = vehicle?.location;
  useEffect(() => {
    const { latitude, longitude } = place ?? {};
    if (latitude && longitude)
      map.current?.nativeMethod('setCenter', [{ lat: latitude, lon: longitude, coveredHeight: covered }]);
  }, [map, place, covered]);
  const start = useLatest(show);
  useEffect(() => {
    void start.current(carNo, true);
    return () => void newest.turn++;
  }, [carNo, newest, start]);
  useReloadOnFocus(() => (vehicle && !lost && !isLoading ? show(...newest.asked) : undefined));
  useNativeEventEmitter('MAP_MONITOR_MARKER_CLCIK', ({ title }) => void show(title));

  return {
    vehicle: isShown && !lost ? vehicle : undefined,
    close: () => setIsShown(false),
    /** The loading state, as `VehicleMap` needs it. */
    progress: { isLoading, ...lost, onCovered: (height: number) => isShown && vehicle && setCovered(height) },
  };
}
