import { useEffect, useLayoutEffect, useRef, useState } from 'react';

const secondsUntil = (end: number) => Math.max(0, Math.round((end - Date.now()) / 1000));

/** Seconds until another code may be asked for by SMS. */
export const codeWait = 60;

/** Counts seconds down by the clock, so that a phone that slept does not count too long. */
export function useCountdown(onEnd?: () => void) {
  const [end, setEnd] = useState<number | null>(null);
  const [left, setLeft] = useState(0);
  const newestEnd = useRef(onEnd);
  useLayoutEffect(() => {
    newestEnd.current = onEnd;
  });

  useEffect(() => {
    if (end === null) return;
    const timer = setInterval(() => {
      const seconds = secondsUntil(end);
      setLeft(seconds);
      if (seconds > 0) return;
      setEnd(null);
      newestEnd.current?.();
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  const start = (seconds: number, since = Date.now()) => {
    const until = since + seconds * 1000;
    setLeft(secondsUntil(until));
    setEnd(until);
  };
  return { counting: end !== null, left, start, stop: () => setEnd(null) };
}
