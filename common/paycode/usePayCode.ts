import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { PayCodeRun, type PayCodeSource } from './PayCodeRun';

/**
 * A pay code that is fresh as long as the page is in front, and what a station books on it. `about` is whose code it is:
 * another value brings another code, null none. `booked` is the number of a payment that was under way before.
 */
export function usePayCode<WriteOff>(source: PayCodeSource<WriteOff>, about: string | null, booked?: string) {
  const navigation = useContext(NavigationContext);
  const [run] = useState(() => new PayCodeRun<WriteOff>(booked));
  const state = useSyncExternalStore(run.subscribe, run.now, run.now);
  useLayoutEffect(() => {
    run.source = source;
  });

  useEffect(() => {
    if (about === null) return;
    let isOnTop = !navigation || navigation.isFocused();
    let isAwake = AppState.currentState !== 'background';
    const update = () => (isOnTop && isAwake ? run.start() : run.rest());
    const cover = (covered: boolean) => () => {
      isOnTop = !covered;
      update();
    };
    const stops = [navigation?.addListener('focus', cover(false)), navigation?.addListener('blur', cover(true))];
    const app = AppState.addEventListener('change', (now) => {
      isAwake = now !== 'background';
      update();
    });
    update();
    return () => {
      stops.forEach((stop) => stop?.());
      app.remove();
      run.stop();
    };
  }, [run, about, navigation]);

  return { ...state, renew: run.renew };
}
