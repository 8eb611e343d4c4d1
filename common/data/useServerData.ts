import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

type Answer<Data> = { asked?: string; data?: Data; loading: boolean; failed: boolean };

/**
 * What the platform answers to one call: at once, again when `about` changes by value, and with `run()`. Only the newest
 * reply counts. A refusal is told; what was there before stays, unless it was about something else. Without `failed` there
 * can still be no data: the platform has none.
 */
export function useServerData<Data>(call: () => Promise<ServerReply<Data>>, about?: unknown) {
  const asked = JSON.stringify(about);
  const [answer, setAnswer] = useState<Answer<Data>>({ loading: true, failed: false });
  const [turn] = useState({ now: 0 });
  const newest = useRef(call);
  useLayoutEffect(() => {
    newest.current = call;
  });

  const [run] = useState(() => async () => {
    const mine = ++turn.now;
    setAnswer((before) => ({ ...before, loading: true }));
    const reply = await newest.current();
    if (mine !== turn.now) return;
    if (!reply.success) tip(reply.msg);
    setAnswer(({ data }) => ({
      data: reply.success ? (reply.data ?? undefined) : data,
      loading: false,
      failed: !reply.success,
    }));
  });
  useEffect(() => {
    setAnswer({ loading: true, failed: false });
    void run();
    return () => void turn.now++;
  }, [run, turn, asked]);

  return { ...answer, run };
}
