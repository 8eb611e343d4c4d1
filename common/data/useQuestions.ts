import { useEffect, useState } from 'react';

import { Questions } from '@/app/stores';

/**
 * Lets only the newest answer count where a screen asks by hand, and none once it is closed:
 * `const reply = await questions.reply('packings', api.…); if (!reply) return;`
 */
export function useQuestions() {
  const [questions] = useState(() => new Questions());
  useEffect(() => () => questions.forgetAll(), [questions]);
  return questions;
}
