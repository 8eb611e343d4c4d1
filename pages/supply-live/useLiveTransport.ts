import { type RefObject, useRef, useState } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { hidesErrorTip, tip } from '@/app/navigation';
import { findLostReply, successReply } from '@/app/request';
import type { SourceRecord } from '@/business/source';
import { useLatestReplies } from '@/common';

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
export type Lost = { vehicles: boolean; sources: boolean; vehiclesFailureReason?: string; failureReason?: string };
type Sources = { list?: LiveSource[] } | null;

const listTypes = [1, 2];

/**
 * Loads the sources whose vehicles may be on the road: the user's own and those of their colleagues. If the platform
 * refuses to return one of the two lists, the other is still shown.
 */
async function fetchSources(enterpriseId?: string) {
  const pages = await Promise.all(
    listTypes.map((type) =>
      api.supply.pageMineAndEnterpriseWaybillSource<Sources>({
        enterpriseId,
        type,
        statusStr: '4,6',
        pageNo: 1,
        pageSize: 50,
      }),
    ),
  );
  const lost = findLostReply(...pages);
  if (lost) return lost;
  const [own] = pages;
  if (!own.success && pages.every(({ success }) => !success)) return own;
  return successReply(pages.flatMap((reply) => (reply.success && reply.data?.list) || []));
}

const isPlaced = ({ lat, lgt }: LiveVehicle) => Boolean(Number(lat) && Number(lgt));

type Filter = { sources: string[]; status: number | null };

/**
 * Loads the vehicles that transport cargo for the company's sources, and shows those with a known position on the map.
 */
export function useLiveTransport(map: RefObject<MapViewHandle | null>, enterpriseId?: string, first?: string) {
  const [known, setKnown] = useState<LiveVehicle[]>();
  const vehicles = known ?? [];
  const [sources, setSources] = useState<LiveSource[]>([]);
  /**
   * `applied`: the map shows only the vehicles of these sources. `ticked`: the selection in the filter, which may not
   * be submitted yet.
   */
  const [applied, setApplied] = useState<string[]>(first ? [first] : []);
  const [ticked, setTicked] = useState(applied);
  /**
   * What failed to load, and the reason if the platform refused. Without this, a failure would look like an empty
   * result.
   */
  const [lost, setLost] = useState<Lost>({ vehicles: false, sources: false });
  const replies = useLatestReplies();
  /** Whether the map still has to move to the vehicles that the filter finds. */
  const isSought = useRef(false);

  async function loadVehicles(filter: Filter) {
    const asked = api.fleet.getOrderSourceCarNoVOList<LiveVehicle[] | null>({
      carNo: '',
      orderSourceIds: filter.sources.join(','),
      status: filter.status ?? '',
    });
    const reply = await replies.getLatest('vehicles', asked);
    if (!reply) return;
    setLost((previous) => ({
      ...previous,
      vehicles: !reply.success,
      vehiclesFailureReason: reply.code ? reply.msg : undefined,
    }));
    if (!reply.success) return hidesErrorTip() ? undefined : tip(reply.msg);
    const found = reply.data ?? [];
    setKnown(found);
    const monitorMarkers = found.filter(isPlaced).map(({ carNo, lat, lgt, direction, status }) => ({
      title: carNo,
      location: { latitude: lat, longitude: lgt },
      direction,
      status,
    }));
    map.current?.nativeMethod('DRAW_CLUSTER_MARKER', [{ monitorMarkers, isSearchResult: isSought.current }]);
    isSought.current = false;
  }
  async function load(status: number | null) {
    if (!enterpriseId) return;
    const [found] = await Promise.all([fetchSources(enterpriseId), loadVehicles({ sources: applied, status })]);
    setLost((previous) => ({
      ...previous,
      sources: !found.success,
      failureReason: found.code ? found.msg : undefined,
    }));
    if (found.success) setSources(found.data);
  }

  return {
    vehicles,
    isLoaded: Boolean(known),
    lost,
    carList: vehicles.filter(isPlaced),
    carListNoAddress: vehicles.filter((vehicle) => !isPlaced(vehicle)),
    sourceList: sources.map((source) => ({ ...source, siCheck: ticked.includes(source.id) })),
    load,
    isNarrowed: applied.length > 0,
    narrow(status: number | null, sources = ticked) {
      setApplied(sources);
      setTicked(sources);
      isSought.current = true;
      return loadVehicles({ sources, status });
    },
    select: ({ id }: LiveSource) =>
      setTicked((previous) => (previous.includes(id) ? previous.filter((item) => item !== id) : [...previous, id])),
    /** Discards a selection that was not submitted. */
    drop: () => setTicked(applied),
  };
}
