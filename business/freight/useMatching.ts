import { useState } from 'react';

import { cancellable, runDetached, useDeviceEvent } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';

/**
 * Finds the route line that connects the places of a form:
 * - `match` starts a search. Only the latest search counts.
 * - `chosen` cancels the search when the user selects a line, so that the selected line is kept.
 * - `matched` waits for the search, and repeats it if it got no reply. Await it before the form is saved.
 */
export function useMatching<Places, Match>(
  /** Returns undefined while a place is missing. */
  find: (places: Places) => Promise<ServerReply<Match> | undefined>,
  onMatch: (match: Match, places: Places) => unknown,
) {
  const [turn] = useState({ now: 0, running: Promise.resolve(), lost: undefined as Places | undefined });
  function chosen() {
    turn.now++;
    turn.lost = undefined;
    turn.running = Promise.resolve();
  }
  useDeviceEvent('road', chosen);

  async function search(places: Places) {
    const mine = ++turn.now;
    turn.lost = undefined;
    const reply = await find(places);
    if (mine !== turn.now || !reply) return;
    if (findLostReply(reply)) turn.lost = places;
    if (reply.success && reply.data) onMatch(reply.data, places);
  }
  const match = (places: Places) => (turn.running = runDetached(() => search(places)));
  return { match, matched: () => cancellable(() => (turn.lost ? match(turn.lost) : turn.running)), chosen };
}
