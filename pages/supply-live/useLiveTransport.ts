import { type RefObject, useRef, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip } from '@/app/navigation';
import { createSuccessReply, findLostReply } from '@/app/request';
import type { SourceRecord } from '@/business/source';
import { useRequestTracker } from '@/common';

export type LiveVehicle = {
  carNo: string;
  carrierEnterpriseId?: string;
  transportId?: string;
  /** 1 = not loaded yet, 2 = on the road. */
  status?: number;
  goodsName?: string;
  lat?: number | string;
  lgt?: number | string;
  direction?: number;
};
export type LiveSource = SourceRecord & { siCheck?: boolean };
export type LoadFailures = {
  vehiclesFailed: boolean;
  sourcesFailed: boolean;
  vehiclesFailureReason?: string;
  sourcesFailureReason?: string;
};

const listTypes = [1, 2];

/**
 * Loads the sources whose vehicles may be on the road: the user's own and those of their colleagues. If the platform
 * refuses to return one of the two lists, the other is still shown.
 */
async function fetchSources(enterpriseId?: string) {
  const replies = await Promise.all(
    listTypes.map((type) =>
      api.supply.pageMineAndEnterpriseWaybillSource({
        enterpriseId,
        type,
        statusStr: '4,6',
        pageNo: 1,
        pageSize: 50,
      }),
    ),
  );
  const lostReply = findLostReply(...replies);
  if (lostReply) return lostReply;
  const [ownReply] = replies;
  if (!ownReply.success && replies.every(({ success }) => !success)) return ownReply;
  return createSuccessReply(replies.flatMap((reply) => (reply.success && reply.data?.list) || []));
}

const hasPosition = ({ lat, lgt }: LiveVehicle) => Boolean(Number(lat) && Number(lgt));

type Filter = { sourceIds: string[]; status: number | null };

/**
 * Loads the vehicles that transport cargo for the company's sources, and shows those with a known position on the map.
 */
export function useLiveTransport(
  mapRef: RefObject<MapViewHandle | null>,
  enterpriseId?: string,
  initialSourceId?: string,
) {
  const [fetchedVehicles, setFetchedVehicles] = useState<LiveVehicle[]>();
  const vehicles = fetchedVehicles ?? [];
  const [sources, setSources] = useState<LiveSource[]>([]);
  /**
   * `appliedSourceIds`: the map shows only the vehicles of these sources. `selectedSourceIds`: the selection in the
   * filter, which may not be submitted yet.
   */
  const [appliedSourceIds, setAppliedSourceIds] = useState<string[]>(initialSourceId ? [initialSourceId] : []);
  const [selectedSourceIds, setSelectedSourceIds] = useState(appliedSourceIds);
  /**
   * What failed to load, and the reason if the platform refused. Without this, a failure would look like an empty
   * result.
   */
  const [failures, setFailures] = useState<LoadFailures>({ vehiclesFailed: false, sourcesFailed: false });
  const requestTracker = useRequestTracker();
  /** Whether the map still has to move to the vehicles that the filter finds. */
  const shouldMoveMapRef = useRef(false);

  async function loadVehicles(filter: Filter) {
    const request = api.fleet.getOrderSourceCarNoVOList({
      carNo: '',
      orderSourceIds: filter.sourceIds.join(','),
      status: filter.status ?? '',
    });
    const reply = await requestTracker.getLatest('vehicles', request);
    if (!reply) return;
    setFailures((previous) => ({
      ...previous,
      vehiclesFailed: !reply.success,
      vehiclesFailureReason: reply.isLost ? undefined : reply.msg,
    }));
    if (!reply.success) return hidesErrorTip() ? undefined : tip(reply.msg);
    const foundVehicles = reply.data ?? [];
    setFetchedVehicles(foundVehicles);
    const monitorMarkers = foundVehicles.filter(hasPosition).map(({ carNo, lat, lgt, direction, status }) => ({
      title: carNo,
      location: { latitude: lat, longitude: lgt },
      direction,
      status,
    }));
    mapRef.current?.nativeMethod('DRAW_CLUSTER_MARKER', [{ monitorMarkers, isSearchResult: shouldMoveMapRef.current }]);
    shouldMoveMapRef.current = false;
  }
  async function load(status: number | null) {
    if (!enterpriseId) return;
    const [sourcesReply] = await Promise.all([
      fetchSources(enterpriseId),
      loadVehicles({ sourceIds: appliedSourceIds, status }),
    ]);
    setFailures((previous) => ({
      ...previous,
      sourcesFailed: !sourcesReply.success,
      sourcesFailureReason: sourcesReply.isLost ? undefined : sourcesReply.msg,
    }));
    if (sourcesReply.success) setSources(sourcesReply.data);
  }

  return {
    vehicles,
    areVehiclesFetched: Boolean(fetchedVehicles),
    failures,
    carList: vehicles.filter(hasPosition),
    carListNoAddress: vehicles.filter((vehicle) => !hasPosition(vehicle)),
    sourceList: sources.map((source) => ({ ...source, siCheck: selectedSourceIds.includes(source.id) })),
    load,
    isLimitedToSources: appliedSourceIds.length > 0,
    applyFilter(status: number | null, sourceIds = selectedSourceIds) {
      setAppliedSourceIds(sourceIds);
      setSelectedSourceIds(sourceIds);
      shouldMoveMapRef.current = true;
      return loadVehicles({ sourceIds, status });
    },
    toggleSource: ({ id }: LiveSource) =>
      setSelectedSourceIds((previous) =>
        previous.includes(id) ? previous.filter((selectedId) => selectedId !== id) : [...previous, id],
      ),
    /** Discards a selection that was not submitted. */
    discardSelection: () => setSelectedSourceIds(appliedSourceIds),
  };
}
