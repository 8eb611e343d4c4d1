import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';

import { useLatest } from '@/app/host';

import type { BusEvents, DeviceEvents } from '../events';

import { msg } from './bus';
import { isRefetch, runAsRefetch, runInBackground, withPageLock } from './tasks';

type AnyHandler = (payload: unknown) => unknown;
type Source = { on(name: string, handler: AnyHandler): () => void };

const bus: Source = {
  on(name, handler) {
    msg.on(name as keyof BusEvents, handler);
    return () => msg.off(name as keyof BusEvents, handler);
  },
};
const device: Source = {
  on(name, handler) {
    const subscription = DeviceEventEmitter.addListener(name, handler);
    return () => subscription.remove();
  },
};

function useListener(source: Source, name: string, handler: AnyHandler) {
  const latest = useLatest(handler);
  useEffect(() => source.on(name, (payload) => latest.current(payload)), [source, name, latest]);
}

const waiting = new Map<string, object[]>();

/** Listens for a result. Only the listener that was mounted last gets it. */
function useTopListener(source: Source, kind: string, name: string, handler: AnyHandler) {
  const latest = useLatest(handler);
  useEffect(() => {
    const key = `${kind} ${name}`;
    const me = {};
    waiting.set(key, [...(waiting.get(key) ?? []), me]);
    const stop = source.on(name, (payload) => {
      // The handler may have to load something first, so the page stays locked until it has finished.
      if (waiting.get(key)?.at(-1) === me) withPageLock(() => latest.current(payload));
    });
    return () => {
      stop();
      waiting.set(
        key,
        (waiting.get(key) ?? []).filter((item) => item !== me),
      );
    };
  }, [source, kind, name, latest]);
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
) => useListener(device, name, handler as AnyHandler);

/** Listens for a result on the emitter. Only the newest listener gets it. */
export const useDeviceResult = <Name extends keyof DeviceEvents>(
  name: Name,
  handler: (payload: DeviceEvents[Name]) => void,
) => useTopListener(device, 'device', name, handler as AnyHandler);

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
  const latest = useLatest(handler);
  useEffect(() => {
    let inFront = false;
    let wasThere = false;
    const arrive = () => {
      if (inFront) return;
      inFront = true;
      if (wasThere) runAsRefetch(latest.current);
      else latest.current();
      wasThere = true;
    };
    if (!navigation || navigation.isFocused()) arrive();
    const stops = [navigation?.addListener('focus', arrive), navigation?.addListener('blur', () => (inFront = false))];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation, latest]);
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
 * Calls `look` after each change that the user makes in the app, when they return to the app, and when the network is
 * back. Returns an unsubscribe function.
 */
export function watchChanges(look: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const lookSoon = () => {
    clearTimeout(timer);
    // Wait a moment, because the task that made the change may still close the page or reload its data.
    timer = setTimeout(look);
  };
  const stop = msg.listen({ 'app:changed': lookSoon });
  return () => {
    clearTimeout(timer);
    stop();
  };
}

/**
 * Keeps the page locked during a reload, too: after a tap has changed something, the page stays locked until the user
 * can see the new state.
 */
export function reportReload(renewal: unknown) {
  if (renewal instanceof Promise) msg.emit('app:renewing', renewal);
}

/**
 * Calls the handler after each change that is made while the page is focused, and when the network is back. If a tap
 * made the change, the page stays locked until the handler's promise settles.
 */
export function useOnDataChange(handler: () => unknown) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(handler);
  useEffect(
    () => watchChanges(() => navigation?.isFocused() !== false && reportReload(latest.current())),
    [navigation, latest],
  );
}

/**
 * Calls `load` when the page opens or regains focus, and after each change while it is focused. The reloads run in the
 * background (see `runInBackground`). `useServerData` and the lists do all this automatically.
 */
export function useReloadOnFocus(load: () => unknown) {
  const isOld = useRef(false);
  useListener(bus, 'app:changed', () => (isOld.current = true));
  function renew() {
    const renewal = isRefetch() ? runInBackground(load) : load();
    if (isOld.current) reportReload(renewal);
    isOld.current = false;
  }
  useOnFocus(renew);
  useOnDataChange(() => runAsRefetch(renew));
}

/** Calls the handler every `milliseconds` while the page is mounted. `null` stops it. */
export function useInterval(handler: () => void, milliseconds: number | null) {
  const latest = useLatest(handler);
  useEffect(() => {
    if (milliseconds === null) return;
    const timer = setInterval(() => runAsRefetch(latest.current), milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, latest]);
}
