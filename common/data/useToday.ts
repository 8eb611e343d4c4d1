import dayjs from 'dayjs';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { useLatest } from '@/app/host';

const today = () => dayjs().format('YYYY-MM-DD');

/**
 * Calls `tell` when a new day may have begun: at midnight, and when the app returns to the foreground, because timers
 * don't run while the phone sleeps.
 */
function watchDay(tell: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function look() {
    tell();
    clearTimeout(timer);
    timer = setTimeout(look, dayjs().endOf('day').diff() + 1);
  }
  look();
  const app = AppState.addEventListener('change', look);
  return () => {
    clearTimeout(timer);
    app.remove();
  };
}

/**
 * Returns today's date as "YYYY-MM-DD" and re-renders the component when a new day begins: home pages stay open as long
 * as the app runs.
 */
export const useToday = () => useSyncExternalStore(watchDay, today, today);

/** Calls the handler when a new day has begun. */
export function useNewDay(handler: (today: string, before: string) => void) {
  const now = useToday();
  const day = useRef(now);
  const latest = useLatest(handler);
  useEffect(() => {
    const before = day.current;
    day.current = now;
    if (before !== now) latest.current(now, before);
  }, [now, latest]);
}

/**
 * State with a default that depends on today's date, such as a date range that ends today. Setting `undefined` restores
 * the default.
 *
 * Use this for every default date range: otherwise, a page that stays open overnight would not show the data of the new
 * day.
 */
export function useStateForToday<Value extends object | string>(ofToday: () => Value) {
  useToday();
  const [own, setOwn] = useState<Value>();
  return [own ?? ofToday(), setOwn] as const;
}
