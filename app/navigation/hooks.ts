import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';

import { useLatest } from '@/app/host';

import type { BusEvents, DeviceEvents } from '../events';

import { msg } from './bus';
import { isRefetch, runAsRefetch, runInBackground, withPageLock } from './tasks';

type AnyHandler = (payload: unknown) => unknown;
type EventChannel = { subscribe(name: string, handler: AnyHandler): () => void };

const bus: EventChannel = {
  subscribe(name, handler) {
    msg.on(name as keyof BusEvents, handler);
    return () => msg.off(name as keyof BusEvents, handler);
  },
};
const deviceEmitter: EventChannel = {
  subscribe(name, handler) {
    const subscription = DeviceEventEmitter.addListener(name, handler);
    return () => subscription.remove();
  },
};

function useListener(channel: EventChannel, name: string, handler: AnyHandler) {
  const handlerRef = useLatest(handler);
  useEffect(() => channel.subscribe(name, (payload) => handlerRef.current(payload)), [channel, name, handlerRef]);
}

const resultListenerIds = new Map<string, object[]>();

/** Listens for a result. Only the listener that was mounted last gets it. */
function useTopListener(channel: EventChannel, channelName: string, name: string, handler: AnyHandler) {
  const handlerRef = useLatest(handler);
  useEffect(() => {
    const key = `${channelName} ${name}`;
    const listenerId = {};
    resultListenerIds.set(key, [...(resultListenerIds.get(key) ?? []), listenerId]);
    const unsubscribe = channel.subscribe(name, (payload) => {
      // The handler may have to load something first, so the page stays locked until it has finished.
      if (resultListenerIds.get(key)?.at(-1) === listenerId) withPageLock(() => handlerRef.current(payload));
    });
    return () => {
      unsubscribe();
      resultListenerIds.set(
        key,
        (resultListenerIds.get(key) ?? []).filter((otherId) => otherId !== listenerId),
      );
    };
  }, [channel, channelName, name, handlerRef]);
}

// Pages send each other events on one of two channels, and there are two ways to listen:
//
//                 every listener   only the newest listener
//   bus (`msg`)   useBusEvent      useBusResult
//   emitter       useDeviceEvent   useDeviceResult
//
// A new event belongs on the bus: declare it in `BusEvents`, and send it with `msg.emit`. The emitter is React Native's
// `DeviceEventEmitter`, which also carries the phone's own events. A new name could clash with one of these.
//
// A signal, such as "reload your list", is for every listener. A result, such as the customer that the user has picked,
// is only for the newest listener: the page that opened the picker. Otherwise the result would also change a form
// further down the stack.

/** Listens for a signal on the emitter. Every listener gets it. */
export const useDeviceEvent = <Name extends keyof DeviceEvents>(
  name: Name,
  handler: (payload: DeviceEvents[Name]) => void,
) => useListener(deviceEmitter, name, handler as AnyHandler);

/** Listens for a result on the emitter. Only the newest listener gets it. */
export const useDeviceResult = <Name extends keyof DeviceEvents>(
  name: Name,
  handler: (payload: DeviceEvents[Name]) => void,
) => useTopListener(deviceEmitter, 'device', name, handler as AnyHandler);

/** Listens for a signal on the bus. Every listener gets it. */
export const useBusEvent = <Name extends keyof BusEvents>(name: Name, handler: (payload: BusEvents[Name]) => void) =>
  useListener(bus, name, handler as AnyHandler);

/** Listens for a result on the bus. Only the newest listener gets it. */
export const useBusResult = <Name extends keyof BusEvents>(name: Name, handler: (payload: BusEvents[Name]) => void) =>
  useTopListener(bus, 'bus', name, handler as AnyHandler);

/** Sends an event to other pages through the emitter. For the bus, call `msg.emit`. */
export function sendDeviceEvent<Name extends keyof DeviceEvents>(
  name: Name,
  ...[payload]: undefined extends DeviceEvents[Name] ? [payload?: DeviceEvents[Name]] : [payload: DeviceEvents[Name]]
) {
  DeviceEventEmitter.emit(name, payload);
}

/** Calls the handler when the page opens, and each time it regains focus. */
export function useOnFocus(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const handlerRef = useLatest(handler);
  useEffect(() => {
    let isFocused = false;
    let wasFocusedBefore = false;
    const handleFocus = () => {
      if (isFocused) return;
      isFocused = true;
      if (wasFocusedBefore) runAsRefetch(handlerRef.current);
      else handlerRef.current();
      wasFocusedBefore = true;
    };
    if (!navigation || navigation.isFocused()) handleFocus();
    const unsubscribeFunctions = [
      navigation?.addListener('focus', handleFocus),
      navigation?.addListener('blur', () => (isFocused = false)),
    ];
    return () => unsubscribeFunctions.forEach((unsubscribe) => unsubscribe?.());
  }, [navigation, handlerRef]);
}

/**
 * Calls the handler when the user returns to the app after more than a minute, if this page is focused. Data from
 * `useReloadOnFocus`, `useServerData` or the lists reloads without this hook.
 */
export function useOnAppReturn(handler: () => unknown) {
  const navigation = useContext(NavigationContext);
  useListener(bus, 'app:returned', () => navigation?.isFocused() !== false && runInBackground(handler));
}

/**
 * Calls `reload` after each change that the user makes in the app, when they return to the app, and when the network
 * is back. Returns an unsubscribe function.
 */
export function watchReloadTriggers(reload: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const scheduleCall = () => {
    clearTimeout(timer);
    // Wait a moment, because the task that made the change may still close the page or reload its data.
    timer = setTimeout(reload);
  };
  const unsubscribe = msg.listen({ 'app:changed': scheduleCall });
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}

/**
 * Keeps the page locked during a reload, too: after a tap has changed something, the page stays locked until the user
 * can see the new state.
 */
export function extendPageLock(reloadResult: unknown) {
  if (reloadResult instanceof Promise) msg.emit('app:reloading', reloadResult);
}

/**
 * Calls the handler after each change that is made while the page is focused, and when the network is back. If a tap
 * made the change, the page stays locked until the handler's promise settles.
 */
export function useOnDataChange(handler: () => unknown) {
  const navigation = useContext(NavigationContext);
  const handlerRef = useLatest(handler);
  useEffect(
    () => watchReloadTriggers(() => navigation?.isFocused() !== false && extendPageLock(handlerRef.current())),
    [navigation, handlerRef],
  );
}

/**
 * Calls `load` when the page opens or regains focus, and after each change while it is focused. The reloads run in the
 * background (see `runInBackground`). `useServerData` and the lists do all this automatically.
 */
export function useReloadOnFocus(load: () => unknown) {
  const isOutdatedRef = useRef(false);
  useListener(bus, 'app:changed', () => (isOutdatedRef.current = true));
  function reload() {
    const result = isRefetch() ? runInBackground(load) : load();
    if (isOutdatedRef.current) extendPageLock(result);
    isOutdatedRef.current = false;
  }
  useOnFocus(reload);
  useOnDataChange(() => runAsRefetch(reload));
}

/** Calls the handler every `milliseconds` while the page is mounted. `null` stops it. */
export function useInterval(handler: () => void, milliseconds: number | null) {
  const handlerRef = useLatest(handler);
  useEffect(() => {
    if (milliseconds === null) return;
    const timer = setInterval(() => runAsRefetch(handlerRef.current), milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, handlerRef]);
}
