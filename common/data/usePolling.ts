import { useRef } from 'react';

import { useInterval } from '@/app/navigation';

/** Milliseconds after which a request without a reply counts as lost. */
const requestTimeoutMs = 10_000;

/** Polls the platform at a fixed interval, but not while the previous request is still waiting for its reply. */
export function usePolling(intervalMs: number | null, sendRequest: () => Promise<unknown>) {
  const requestStartedAtRef = useRef(0);
  useInterval(async () => {
    if (Math.abs(Date.now() - requestStartedAtRef.current) < requestTimeoutMs) return;
    const startedAt = (requestStartedAtRef.current = Date.now());
    await sendRequest();
    if (requestStartedAtRef.current === startedAt) requestStartedAtRef.current = 0;
  }, intervalMs);
}
