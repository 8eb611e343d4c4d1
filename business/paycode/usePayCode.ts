import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { platformTime } from '@/app/request';
import { SyncStorage } from '@/app/storage';

import { PayCodeController, type PayCodeSource } from './PayCodeController';

/** The code number of a payment in progress, and when the payment started. */
type Booked = { no: string; bookedAt: number };

/** Whether the payment is so recent that a driver who restarts the app may still be at the station. */
const isNews = ({ bookedAt }: Booked) => Math.abs(platformTime() - bookedAt) < 600_000;

/** Provides an up-to-date pay code, and polls the platform for payments with it, but only while the page is focused. */
export function usePayCode<WriteOff>(
  source: PayCodeSource<WriteOff>,
  /** Identifies whose code it is. A new value requests a new code, and null requests none. */
  about: string | null,
  /** A payment that was already in progress when the page opened. */
  before?: Booked,
) {
  const { storageKey } = source;
  const navigation = useContext(NavigationContext);
  const [run] = useState(() => {
    const kept = storageKey ? SyncStorage.getItem<Booked>(storageKey) : undefined;
    return new PayCodeController<WriteOff>([before, kept].find((booked) => booked && isNews(booked))?.no);
  });
  const state = useSyncExternalStore(run.subscribe, run.getState, run.getState);
  useLayoutEffect(() => {
    run.source = source;
  });

  const { bookedCodeNo } = state;
  useEffect(() => {
    if (!storageKey || !bookedCodeNo) return;
    SyncStorage.setItem(storageKey, { no: bookedCodeNo, bookedAt: platformTime() } satisfies Booked);
    return () => SyncStorage.removeItem(storageKey);
  }, [storageKey, bookedCodeNo]);

  // A payment in progress is polled until it has ended, even if `about` is null.
  const isWanted = about !== null || bookedCodeNo !== undefined;
  useEffect(() => {
    if (!isWanted) return;
    let isOnTop = !navigation || navigation.isFocused();
    let isAwake = AppState.currentState !== 'background';
    const update = () => (isOnTop && isAwake ? run.start() : run.suspend());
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
  }, [run, about, isWanted, navigation]);

  return { ...state, replaceCode: run.replaceCode };
}
