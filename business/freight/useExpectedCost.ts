import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import { runDetached, tip } from '@/app/navigation';
import { isSame } from '@/common/data/isSame';

import type { ExpectedCostRequest, TransportOrder } from './apiTypes';

/** A vehicle's trip on a route line. */
type Trip = Pick<TransportOrder, 'axisNumber' | 'expectedEmptyMileage' | 'expectedLoadMileage'> & {
  roadId?: string | null;
};

const delayMs = 500;
const wait = () => new Promise((resolve) => setTimeout(resolve, delayMs));

const toCostParams = ({
  axisNumber,
  expectedEmptyMileage,
  expectedLoadMileage,
  roadId,
}: Trip): ExpectedCostRequest => ({
  axisNumber,
  expectedEmptyMileage,
  expectedLoadMileage,
  // Without a line, a record may have null here, and a search result has ''. Use '' for both, so that they count as the
  // same trip.
  roadLineId: roadId || '',
});

/**
 * Requests the expected cost of a trip each time the vehicle, the mileage or the route line has changed. Before saving,
 * a form must await `waitForEstimate` with the current trip.
 */
export function useExpectedCost(trip: Trip, onCostChange: (expectedCost: number | string) => unknown) {
  const [latestRequest] = useState({
    id: 0,
    params: toCostParams(trip),
    promise: Promise.resolve(),
    needsRetry: false,
  });
  const onCostChangeRef = useLatest(onCostChange);

  async function estimate() {
    const requestId = ++latestRequest.id;
    latestRequest.needsRetry = false;
    // The previous cost belongs to a different trip, so clear it.
    onCostChangeRef.current('');
    const { roadLineId, ...numbers } = latestRequest.params;
    if (!roadLineId || !Object.values(numbers).every(Number)) return;
    await wait();
    if (requestId !== latestRequest.id) return;
    const reply = await api.dispatch.getExpectedCost({ ...numbers, roadLineId });
    if (requestId !== latestRequest.id) return;
    if (!reply.success) tip(reply.msg);
    latestRequest.needsRetry = reply.isLost;
    onCostChangeRef.current((reply.success && reply.data) || '');
  }
  function estimateIfChanged(currentTrip: Trip, isRetry = false) {
    const params = toCostParams(currentTrip);
    if (!isRetry && isSame(latestRequest.params, params)) return;
    latestRequest.params = params;
    latestRequest.promise = runDetached(estimate);
  }
  useEffect(() => estimateIfChanged(trip));
  useEffect(() => () => void latestRequest.id++, [latestRequest]);
  function waitForEstimate(currentTrip: Trip) {
    // Repeat the request if it got no reply.
    estimateIfChanged(currentTrip, latestRequest.needsRetry);
    return latestRequest.promise;
  }
  return { waitForEstimate };
}
