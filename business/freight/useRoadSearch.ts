import { useState } from 'react';

import { runCancellable, runDetached, useDeviceEvent } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

/**
 * Finds the route line that connects the places of a form:
 * - `startSearch` starts a search. Only the latest search counts.
 * - `cancelSearch` cancels the search when the user selects a line, so that the selected line is kept.
 * - `waitForSearch` waits for the search, and repeats it if it got no reply. Await it before the form is saved.
 */
export function useRoadSearch<Places, Result>(
  /** Returns undefined while a place is missing. */
  find: (places: Places) => Promise<ServerReply<Result> | undefined>,
  onResult: (result: Result, places: Places) => unknown,
) {
  const [latestSearch] = useState({
    id: 0,
    promise: Promise.resolve(),
    placesToRetry: undefined as Places | undefined,
  });
  function cancelSearch() {
    latestSearch.id++;
    latestSearch.placesToRetry = undefined;
    latestSearch.promise = Promise.resolve();
  }
  useDeviceEvent('road', cancelSearch);

  async function search(places: Places) {
    const searchId = ++latestSearch.id;
    latestSearch.placesToRetry = undefined;
    const reply = await find(places);
    if (searchId !== latestSearch.id || !reply) return;
    if (reply.isLost) latestSearch.placesToRetry = places;
    if (reply.success && reply.data) onResult(reply.data, places);
  }
  const startSearch = (places: Places) => (latestSearch.promise = runDetached(() => search(places)));
  return {
    startSearch,
    waitForSearch: () =>
      runCancellable(() =>
        latestSearch.placesToRetry ? startSearch(latestSearch.placesToRetry) : latestSearch.promise,
      ),
    cancelSearch,
  };
}
