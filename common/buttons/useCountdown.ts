import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';

type Wait = { end: number; seconds: number };

function secondsLeft({ end, seconds }: Wait) {
  const remainingSeconds = Math.max(0, Math.round((end - Date.now()) / 1000));
  // If more than the full countdown remains, the phone's clock was set back. Don't make the user wait longer.
  return remainingSeconds > seconds ? 0 : remainingSeconds;
}

/**
 * Counts down by the clock instead of counting ticks. Otherwise, the countdown would take too long if the phone sleeps
 * in the meantime.
 */
export function useCountdown(onEnd?: () => void) {
  const [wait, setWait] = useState<Wait | null>(null);
  const [remainingSeconds, setLeft] = useState(0);
  const newestEnd = useLatest(onEnd);

  useEffect(() => {
    if (!wait) return;
    const timer = setInterval(() => {
      const seconds = secondsLeft(wait);
      setLeft(seconds);
      if (seconds > 0) return;
      setWait(null);
      newestEnd.current?.();
    }, 1000);
    return () => clearInterval(timer);
  }, [wait, newestEnd]);

  const start = (seconds: number, since = Date.now()) => {
    const next = { end: since + seconds * 1000, seconds };
    setLeft(secondsLeft(next));
    setWait(next);
  };
  return { counting: wait !== null, remainingSeconds, start, stop: () => setWait(null) };
}
