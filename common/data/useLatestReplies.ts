import { useEffect, useState } from 'react';

import { LatestReplies } from '@/app/stores';

/**
 * Lets only the newest answer count where a screen asks by hand, and none once it is closed:
 * `const reply = await replies.reply('packings', api.…); if (!reply) return;`
 */
export function useLatestReplies() {
  const [replies] = useState(() => new LatestReplies());
  useEffect(() => () => replies.forgetAll(), [replies]);
  return replies;
}
