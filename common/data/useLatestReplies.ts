import { useEffect, useState } from 'react';

import { LatestReplies } from '@/app/stores';

/**
 * For pages that call the API directly. Only the reply to the latest request with a given name counts, and all replies
 * are ignored after the page has closed:
 * `const reply = await replies.getLatest('packings', api.…); if (!reply) return;`
 */
export function useLatestReplies() {
  const [replies] = useState(() => new LatestReplies());
  useEffect(() => () => replies.forgetAll(), [replies]);
  return replies;
}
