import { useEffect, useState } from 'react';

import { useLatest } from '@/app/host';

type Countdown = { endsAt: number; durationSeconds: number };

function getRemainingSeconds({ endsAt, durationSeconds }: Countdown) {
  const remainingSeconds = Math.max(0, Math.round((endsAt - Date.now()) / 1000));
  // If more than the full countdown remains, the phone's clock was set back. Don't make the user wait longer.
  return remainingSeconds > durationSeconds ? 0 : remainingSeconds;
}

/**
 * Counts down by the clock instead of counting ticks. Otherwise, the countdown would take too long if the phone sleeps
 * in the meantime.
 */
export function useCountdown(onEnd?: () => void) {
  const [countdown, setCountdown] = useState<Countdown | null>(null);
  const [remainingSeconds, setRemainingSeconds] = useState(0);
  const onEndRef = useLatest(onEnd);

  useEffect(() => {
    if (!countdown) return;
    const timer = setInterval(() => {
      const seconds = getRemainingSeconds(countdown);
      setRemainingSeconds(seconds);
      if (seconds > 0) return;
      setCountdown(null);
      onEndRef.current?.();
    }, 1000);
    return () => clearInterval(timer);
  }, [countdown, onEndRef]);

  const start = (seconds: number, startedAt = Date.now()) => {
    const newCountdown = { endsAt: startedAt + seconds * 1000, durationSeconds: seconds };
    setRemainingSeconds(getRemainingSeconds(newCountdown));
    setCountdown(newCountdown);
  };
  return { isCounting: countdown !== null, remainingSeconds, start, stop: () => setCountdown(null) };
}
