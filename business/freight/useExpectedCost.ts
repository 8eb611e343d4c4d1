import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useLatest } from '@/app/host';
import { runDetached, tip } from '@/app/navigation';
import { findLostReply } from '@/app/request';
import type { Amount } from '@/app/utils';
import { isSame } from '@/common/data/isSame';

/** A vehicle's trip on a route line. */
type Run = Partial<Record<'axisNumber' | 'expectedEmptyMileage' | 'expectedLoadMileage' | 'roadId', Amount | null>>;

const pause = 500;
const wait = () => new Promise((end) => setTimeout(end, pause));

const aboutOf = ({ axisNumber, expectedEmptyMileage, expectedLoadMileage, roadId }: Run) => ({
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
export function useExpectedCost(run: Run, onCost: (expectedCost: number | string) => unknown) {
  const [turn] = useState({ now: 0, about: aboutOf(run), running: Promise.resolve(), isLost: false });
  const told = useLatest(onCost);

  async function estimate() {
    const mine = ++turn.now;
    turn.isLost = false;
    // The previous cost belongs to a different trip, so clear it.
    told.current('');
    const { roadLineId, ...figures } = turn.about;
    if (!roadLineId || !Object.values(figures).every(Number)) return;
    await wait();
    if (mine !== turn.now) return;
    const reply = await api.dispatch.getExpectedCost<Amount>({ ...figures, roadLineId });
    if (mine !== turn.now) return;
    if (!reply.success) tip(reply.msg);
    turn.isLost = Boolean(findLostReply(reply));
    told.current((reply.success && reply.data) || '');
  }
  function follow(now: Run, isAnew = false) {
    const about = aboutOf(now);
    if (!isAnew && isSame(turn.about, about)) return;
    turn.about = about;
    turn.running = runDetached(estimate);
  }
  useEffect(() => follow(run));
  useEffect(() => () => void turn.now++, [turn]);
  function waitForEstimate(now: Run) {
    // Repeat the request if it got no reply.
    follow(now, turn.isLost);
    return turn.running;
  }
  return { waitForEstimate };
}
