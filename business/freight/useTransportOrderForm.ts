import { useState } from 'react';

import type { FreightAddress, FreightAddresses } from './addresses';
import type { TransportOrder } from './apiTypes';
import { orderRouteFields } from './orderFieldGroups';
import { toRoadFields } from './road';
import { usePlacesForm } from './usePlacesForm';

type Order = TransportOrder & FreightAddresses;

const emptyRoadAddress: Partial<TransportOrder> = { roadAddressFromToId: '', roadAddressFromToDetail: '' };

const hasRegion = ({ provinceId }: FreightAddress) => Boolean(provinceId);
const regionIdsOf = (place?: FreightAddress) => [place?.provinceId, place?.cityId, place?.districtId].join();

/** Whether an order now starts or ends in a different region. */
function hasEndpointRegionChanged(previous: FreightAddresses, current: FreightAddresses) {
  const endpointPairs = [
    [previous.loadAddress.find(hasRegion), current.loadAddress.find(hasRegion)],
    [previous.unLoadAddress.findLast(hasRegion), current.unLoadAddress.findLast(hasRegion)],
  ];
  return endpointPairs.some(
    ([previousPlace, currentPlace]) => previousPlace && regionIdsOf(previousPlace) !== regionIdsOf(currentPlace),
  );
}

/**
 * Holds the order that a form edits: see `usePlacesForm`. Also keeps the order's route line and mileage correct:
 * - If the order now starts or ends in a different region, its route line is cleared. With `keepsRoad`, the line stays
 *   until the user or a search replaces it.
 * - If the route line is replaced or cleared, the mileage is cleared. If the order gets an earlier line again, the
 *   mileage for that line is restored.
 */
export function useTransportOrderForm<Fields extends Order>(
  createInitialOrder: () => Fields,
  { keepsRoad = false } = {},
) {
  const [order, change, getLatest, rebaseOrShowConflict] = usePlacesForm(createInitialOrder, {
    placeFields: ['loadAddress', 'unLoadAddress'],
    dependentFields: orderRouteFields,
  });
  /** Snapshots of the order, one for each earlier route line, keyed by `roadId`. */
  const [ordersByRoadId] = useState(() => new Map<string, Fields>());
  const losesLine = (previous: Fields, current: Fields) => !keepsRoad && hasEndpointRegionChanged(previous, current);

  function withUpdatedLineAndMileage(previous: Fields, changedOrder: Fields, orderAtSearchStart = previous): Fields {
    const nextOrder = losesLine(previous, changedOrder)
      ? { ...changedOrder, ...toRoadFields(), ...emptyRoadAddress }
      : changedOrder;
    if (previous.roadId === nextOrder.roadId) return nextOrder;
    if (previous.roadId) ordersByRoadId.set(previous.roadId, previous);
    const earlierOrder = ordersByRoadId.get(nextOrder.roadId ?? '');
    function mileageOf(field: 'expectedEmptyMileage' | 'expectedLoadMileage') {
      // Keep mileage that this change sets, or that the user has typed since the search for the line started.
      const newMileage = previous.roadId && nextOrder[field] === orderAtSearchStart[field] ? '' : nextOrder[field];
      return earlierOrder ? newMileage || earlierOrder[field] : newMileage;
    }
    return {
      ...nextOrder,
      ...(nextOrder.roadAddressFromToId === previous.roadAddressFromToId && emptyRoadAddress),
      expectedEmptyMileage: mileageOf('expectedEmptyMileage'),
      expectedLoadMileage: mileageOf('expectedLoadMileage'),
    };
  }
  /**
   * For the result of a search for a route line, `orderAtSearchStart` is the order as it was when the search started.
   */
  const changeOrder = (update: (previous: Fields) => Fields, orderAtSearchStart?: Fields) =>
    // Ignore the result if the order now starts or ends in a different region.
    change((previous) =>
      orderAtSearchStart && losesLine(orderAtSearchStart, previous)
        ? previous
        : withUpdatedLineAndMileage(previous, update(previous), orderAtSearchStart),
    );
  return [order, changeOrder, getLatest, rebaseOrShowConflict] as const;
}
