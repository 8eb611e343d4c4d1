import dayjs from 'dayjs';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { useLatest } from '@/app/host';

const today = () => dayjs().format('YYYY-MM-DD');

/** Tells when another day may have begun: at midnight, and when the app comes back, for a sleeping phone has no timers. */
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

/** The present day as "YYYY-MM-DD". Homes live as long as the app does: what they draw by it follows when it ends. */
export const useToday = () => useSyncExternalStore(watchDay, today, today);

/** Runs when another day has begun. */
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
 * State that the present day gives, such as a range up to today, until the user sets his own; `undefined` takes that back.
 * Every default range is kept here, else a page that stays open goes on asking for the days up to its opening.
 */
export function useDayState<Value extends object | string>(ofToday: () => Value) {
  useToday();
  const [own, setOwn] = useState<Value>();
  return [own ?? ofToday(), setOwn] as const;
}
