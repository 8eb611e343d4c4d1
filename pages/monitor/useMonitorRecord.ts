import { type RefObject, useEffect, useState } from 'react';

import { useLatest, useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip, useReloadOnFocus } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { isSame } from '@/common/data/isSame';

import type { MonitorRecord } from './monitored';

type MonitorRecordOptions = {
  /** `isFromRoute` is false if the user tapped the vehicle on the map. */
  load: (carNo: string, isFromRoute: boolean) => Promise<ServerReply<MonitorRecord>>;
  /** Converts the record into the form that the map and the card need. */
  convert?: (record: MonitorRecord) => MonitorRecord;
  hasReported?: (record: MonitorRecord) => boolean;
};

/** Shows one vehicle on the map and keeps it up to date. Tapping another vehicle shows that one instead. */
export function useMonitorRecord(
  mapRef: RefObject<MapViewHandle | null>,
  carNo: string,
  options: MonitorRecordOptions,
) {
  const { load, convert = (record) => record, hasReported = () => true } = options;
  const [vehicle, setVehicle] = useState<MonitorRecord>();
  const [isCardOpen, setIsCardOpen] = useState(true);
  const [failure, setFailure] = useState<{ onRetry: () => Promise<unknown>; reason?: string }>();
  const [isLoading, setIsLoading] = useState(true);
  const [latestRequest] = useState({ id: 0, args: [carNo, true] as [plate: string, isFromRoute: boolean] });

  async function loadVehicle(plate: string, isFromRoute = false) {
    const isBackgroundReload = hidesErrorTip();
    const requestId = ++latestRequest.id;
    latestRequest.args = [plate, isFromRoute];
    if (!isBackgroundReload) setIsLoading(true);
    const reply = await load(plate, isFromRoute);
    if (requestId !== latestRequest.id) return;
    setIsLoading(false);
    const hasRecord = reply.success && Boolean(reply.data);
    if (isBackgroundReload && !hasRecord) return;
    const failureReason = reply.success ? '暂无数据' : reply.msg;
    setFailure(
      hasRecord
        ? undefined
        : { onRetry: () => loadVehicle(plate, isFromRoute), reason: reply.isLost ? undefined : failureReason },
    );
    if (!reply.success || !reply.data) return tip(failureReason);
    const newRecord = convert(reply.data);
    // If the vehicle has not moved since the last request, it keeps its `location` object, so that the map does not
    // jump back to the vehicle.
    const shouldKeepLocation = (previousRecord?: MonitorRecord) =>
      isBackgroundReload && isSame(previousRecord?.location, newRecord.location);
    setVehicle((previous) =>
      shouldKeepLocation(previous) ? { ...newRecord, location: previous?.location } : newRecord,
    );
    if (!isBackgroundReload) setIsCardOpen(true);
    if (!hasReported(reply.data)) return;
    mapRef.current?.nativeMethod('DRAW_MONITOR_MARKER', [{ monitorMarkers: [newRecord] }]);
  }
  // The card can cover half the screen of a small phone, so the map centres the vehicle in the part above the card.
  const [coveredHeight, setCoveredHeight] = useState(0);
  const location = vehicle?.location;
  useEffect(() => {
    const { latitude, longitude } = location ?? {};
    if (latitude && longitude)
      mapRef.current?.nativeMethod('setCenter', [{ lat: latitude, lon: longitude, coveredHeight }]);
  }, [mapRef, location, coveredHeight]);
  const loadVehicleRef = useLatest(loadVehicle);
  useEffect(() => {
    void loadVehicleRef.current(carNo, true);
    return () => void latestRequest.id++;
  }, [carNo, latestRequest, loadVehicleRef]);
  useReloadOnFocus(() => (vehicle && !failure && !isLoading ? loadVehicle(...latestRequest.args) : undefined));
  useNativeEventEmitter('MAP_MONITOR_MARKER_CLCIK', ({ title }) => void loadVehicle(title));

  return {
    vehicle: isCardOpen && !failure ? vehicle : undefined,
    close: () => setIsCardOpen(false),
    /** Props for `VehicleMap`: the loading state, and a callback that keeps the vehicle visible above the card. */
    vehicleMapProps: {
      isLoading,
      ...failure,
      onCoveredHeightChange: (height: number) => isCardOpen && vehicle && setCoveredHeight(height),
    },
  };
}
