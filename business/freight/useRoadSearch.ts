import { useState } from 'react';

import { runCancellable, runDetached, useDeviceEvent } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';

/**
 * Finds the route line that connects the places of a form:
 * - `match` starts a search. Only the latest search counts.
 * - `cancelSearch` cancels the search when the user selects a line, so that the selected line is kept.
 * - `waitForSearch` waits for the search, and repeats it if it got no reply. Await it before the form is saved.
 */
export function useRoadSearch<Places, Match>(
  /** Returns undefined while a place is missing. */
  find: (places: Places) => Promise<ServerReply<Match> | undefined>,
  onMatch: (match: Match, places: Places) => unknown,
) {
  const [turn] = useState({ now: 0, running: Promise.resolve(), lost: undefined as Places | undefined });
  function cancelSearch() {
    turn.now++;
    turn.lost = undefined;
    turn.running = Promise.resolve();
  }
  useDeviceEvent('road', cancelSearch);

  async function search(places: Places) {
    const mine = ++turn.now;
    turn.lost = undefined;
    const reply = await find(places);
    if (mine !== turn.now || !reply) return;
    if (findLostReply(reply)) turn.lost = places;
    if (reply.success && reply.data) onMatch(reply.data, places);
  }
  const startSearch = (places: Places) => (turn.running = runDetached(() => search(places)));
  return {
    startSearch,
    waitForSearch: () => runCancellable(() => (turn.lost ? startSearch(turn.lost) : turn.running)),
    cancelSearch,
  };
}
