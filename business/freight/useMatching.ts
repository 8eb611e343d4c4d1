import { useState } from 'react';

import { cancellable, detached, useEvent } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';

/**
 * `match` looks for the route line between some places, by `find`, which gives nothing while one is missing. A refusal
 * changes nothing, of several searches only the newest counts, and a line that the user has `chosen` himself stays. Who
 * saves waits for `matched` first, which searches once more when no answer came; `chosen` ends that waiting, too.
 */
export function useMatching<Places, Match>(
  find: (places: Places) => Promise<ServerReply<Match> | undefined>,
  onMatch: (match: Match, places: Places) => unknown,
) {
  const [turn] = useState({ now: 0, running: Promise.resolve(), lost: undefined as Places | undefined });
  function chosen() {
    turn.now++;
    turn.lost = undefined;
    turn.running = Promise.resolve();
  }
  useEvent('road', chosen);

  async function search(places: Places) {
    const mine = ++turn.now;
    turn.lost = undefined;
    const reply = await find(places);
    if (mine !== turn.now || !reply) return;
    if (findLostReply(reply)) turn.lost = places;
    if (reply.success && reply.data) onMatch(reply.data, places);
  }
  const match = (places: Places) => (turn.running = detached(() => search(places)));
  return { match, matched: () => cancellable(() => (turn.lost ? match(turn.lost) : turn.running)), chosen };
}
