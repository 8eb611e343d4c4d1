import { useEffect, useState } from 'react';

import { RequestTracker } from '@/app/stores';

/**
 * For pages that call the API directly. Only the reply to the latest request with a given name counts, and all replies
 * are ignored after the page has closed:
 * `const reply = await requestTracker.getLatest('packings', api.…); if (!reply) return;`
 */
export function useRequestTracker() {
  const [requestTracker] = useState(() => new RequestTracker());
  useEffect(() => () => requestTracker.forgetAll(), [requestTracker]);
  return requestTracker;
}
