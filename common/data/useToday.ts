import dayjs from 'dayjs';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { useLatest } from '@/app/host';

const getToday = () => dayjs().format('YYYY-MM-DD');

/**
 * Calls `listener` when a new day may have begun: at midnight, and when the app returns to the foreground, because
 * timers don't run while the phone sleeps.
 */
function watchDay(listener: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  function notify() {
    listener();
    clearTimeout(timer);
    timer = setTimeout(notify, dayjs().endOf('day').diff() + 1);
  }
  notify();
  const subscription = AppState.addEventListener('change', notify);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}

/**
 * Returns today's date as "YYYY-MM-DD" and re-renders the component when a new day begins: home pages stay open as long
 * as the app runs.
 */
export const useToday = () => useSyncExternalStore(watchDay, getToday, getToday);

/** Calls the handler when a new day has begun. */
export function useOnNewDay(handler: (today: string, previousDay: string) => void) {
  const currentDay = useToday();
  const dayRef = useRef(currentDay);
  const handlerRef = useLatest(handler);
  useEffect(() => {
    const previousDay = dayRef.current;
    dayRef.current = currentDay;
    if (previousDay !== currentDay) handlerRef.current(currentDay, previousDay);
  }, [currentDay, handlerRef]);
}

/**
 * State with a default that depends on today's date, such as a date range that ends today. Setting `undefined` restores
 * the default.
 *
 * Use this for every default date range: otherwise, a page that stays open overnight would not show the data of the new
 * day.
 */
export function useStateWithDailyDefault<Value extends object | string>(getDefault: () => Value) {
  useToday();
  const [value, setValue] = useState<Value>();
  return [value ?? getDefault(), setValue] as const;
}
