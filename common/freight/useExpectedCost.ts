import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { useNewest } from '@/app/host';
import { apart, tip } from '@/app/navigation';
import { lostOf } from '@/app/request';
import type { Amount } from '@/app/utils';

/** A vehicle's run on a route line. */
type Run = Partial<Record<'axisNumber' | 'expectedEmptyMileage' | 'expectedLoadMileage' | 'roadId', Amount | null>>;

const pause = 500;
const wait = () => new Promise((end) => setTimeout(end, pause));

/** What the cost depends on, and whether all of it is known. */
function asked({ axisNumber, expectedEmptyMileage, expectedLoadMileage, roadId: roadLineId }: Run) {
  const about = JSON.stringify({ axisNumber, expectedEmptyMileage, expectedLoadMileage, roadLineId });
  const isKnown = [axisNumber, expectedEmptyMileage, expectedLoadMileage].every(Number) && Boolean(roadLineId);
  return { about, isKnown };
}

/**
 * Asks what a run will cost as soon as vehicle, way and route line are known, and whenever one of them changes; until then
 * there is no cost. Who saves waits for `estimated` first, with the run as it is by then; what got no answer is asked once
 * more.
 */
export function useExpectedCost(run: Run, onCost: (expectedCost: number | string) => unknown) {
  const [turn] = useState({ about: asked(run).about, running: Promise.resolve(), isLost: false });
  const told = useNewest(onCost);
  function follow(now: Run) {
    const { about, isKnown } = asked(now);
    if (turn.about === about) return;
    turn.about = about;
    turn.isLost = false;
    // What was worked out before is the cost of another run.
    told.current('');
    async function estimate() {
      await wait();
      if (turn.about !== about) return;
      const reply = await api.dispatch.getExpectedCost<Amount>(JSON.parse(about) as object);
      if (turn.about !== about) return;
      if (!reply.success) tip(reply.msg);
      turn.isLost = Boolean(lostOf(reply));
      told.current((reply.success && reply.data) || '');
    }
    turn.running = isKnown ? apart(estimate) : Promise.resolve();
  }
  useEffect(() => follow(run));
  useEffect(() => () => void (turn.about = ''), [turn]);
  function estimated(now: Run) {
    if (turn.isLost) turn.about = '';
    follow(now);
    return turn.running;
  }
  return { estimated };
}
