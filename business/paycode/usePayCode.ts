import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { getPlatformTime } from '@/app/request';
import { SyncStorage } from '@/app/storage';

import { PayCodeController, type PayCodeSource } from './PayCodeController';

/** The code number of a payment in progress, and when the payment started. */
type PendingPayment = { no: string; bookedAt: number };

/** Whether the payment is so recent that a driver who restarts the app may still be at the station. */
const isRecent = ({ bookedAt }: PendingPayment) => Math.abs(getPlatformTime() - bookedAt) < 600_000;

/** Provides an up-to-date pay code, and polls the platform for payments with it, but only while the page is focused. */
export function usePayCode<Payment>(
  source: PayCodeSource<Payment>,
  /** Identifies whose code it is. A new value requests a new code, and null requests none. */
  ownerKey: string | null,
  /** A payment that was already in progress when the page opened. */
  initialPayment?: PendingPayment,
) {
  const { storageKey } = source;
  const navigation = useContext(NavigationContext);
  const [controller] = useState(() => {
    const storedPayment = storageKey ? SyncStorage.getItem<PendingPayment>(storageKey) : undefined;
    return new PayCodeController<Payment>(
      [initialPayment, storedPayment].find((payment) => payment && isRecent(payment))?.no,
    );
  });
  const state = useSyncExternalStore(controller.subscribe, controller.getState, controller.getState);
  useLayoutEffect(() => {
    controller.source = source;
  });

  const { pendingCodeNo } = state;
  useEffect(() => {
    if (!storageKey || !pendingCodeNo) return;
    SyncStorage.setItem(storageKey, { no: pendingCodeNo, bookedAt: getPlatformTime() } satisfies PendingPayment);
    return () => SyncStorage.removeItem(storageKey);
  }, [storageKey, pendingCodeNo]);

  // A payment in progress is polled until it has ended, even if `ownerKey` is null.
  const isActive = ownerKey !== null || pendingCodeNo !== undefined;
  useEffect(() => {
    if (!isActive) return;
    let isFocused = !navigation || navigation.isFocused();
    let isInForeground = AppState.currentState !== 'background';
    const update = () => (isFocused && isInForeground ? controller.start() : controller.suspend());
    const createCoverListener = (isCovered: boolean) => () => {
      isFocused = !isCovered;
      update();
    };
    const unsubscribers = [
      navigation?.addListener('focus', createCoverListener(false)),
      navigation?.addListener('blur', createCoverListener(true)),
    ];
    const subscription = AppState.addEventListener('change', (appState) => {
      isInForeground = appState !== 'background';
      update();
    });
    update();
    return () => {
      unsubscribers.forEach((unsubscribe) => unsubscribe?.());
      subscription.remove();
      controller.stop();
    };
  }, [controller, ownerKey, isActive, navigation]);

  return { ...state, replaceCode: controller.replaceCode };
}
