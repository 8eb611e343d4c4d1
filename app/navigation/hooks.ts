import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { DeviceEventEmitter } from 'react-native';

import { useLatest } from '@/app/host';

import type { BusEvents, DeviceEvents } from '../events';

import { msg } from './bus';
import { asRefetch, isRefetch, quietly, withPageLock } from './tasks';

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

/** Listens for a result: only the screen that was opened last gets it. */
function useTopListener(source: Source, kind: string, name: string, handler: AnyHandler) {
  const latest = useLatest(handler);
  useEffect(() => {
    const key = `${kind} ${name}`;
    const me = {};
    waiting.set(key, [...(waiting.get(key) ?? []), me]);
    const stop = source.on(name, (payload) => {
      // What the result means may have to be asked first.
      if (waiting.get(key)?.at(-1) === me) withPageLock(() => latest.current(payload));
    });
    return () => {
      stop();
      waiting.set(
        key,
        (waiting.get(key) ?? []).filter((other) => other !== me),
      );
    };
  }, [source, kind, name, latest]);
}

/** A signal between screens over the phone's emitter, heard by everybody. */
export const useEvent = <Name extends keyof DeviceEvents>(name: Name, handler: (payload: DeviceEvents[Name]) => void) =>
  useListener(device, name, handler as AnyHandler);

/** A result over the phone's emitter, for the screen that asked last. */
export const useResult = <Name extends keyof DeviceEvents>(
  name: Name,
  handler: (payload: DeviceEvents[Name]) => void,
) => useTopListener(device, 'device', name, handler as AnyHandler);

/** A signal between screens over the bus, heard by everybody. */
export const useBusEvent = <Name extends keyof BusEvents>(name: Name, handler: (payload: BusEvents[Name]) => void) =>
  useListener(bus, name, handler as AnyHandler);

/** A result over the bus, for the screen that asked last. */
export const useBusResult = <Name extends keyof BusEvents>(name: Name, handler: (payload: BusEvents[Name]) => void) =>
  useTopListener(bus, 'bus', name, handler as AnyHandler);

/** Sends an event between screens over the phone's emitter. */
export function sendEvent<Name extends keyof DeviceEvents>(
  name: Name,
  ...[payload]: undefined extends DeviceEvents[Name] ? [payload?: DeviceEvents[Name]] : [payload: DeviceEvents[Name]]
) {
  DeviceEventEmitter.emit(name, payload);
}

/** Runs when the screen opens and each time it comes back to the front. */
export function useOnFocus(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(handler);
  useEffect(() => {
    let inFront = false;
    let wasThere = false;
    const arrive = () => {
      if (inFront) return;
      inFront = true;
      if (wasThere) asRefetch(latest.current);
      else latest.current();
      wasThere = true;
    };
    if (!navigation || navigation.isFocused()) arrive();
    const stops = [navigation?.addListener('focus', arrive), navigation?.addListener('blur', () => (inFront = false))];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation, latest]);
}

/**
 * Runs quietly when the user was away from the app for more than a minute and finds this page in front. What `useFresh`,
 * `useServerData` and the lists load is renewed without it.
 */
export function useOnReturn(handler: () => unknown) {
  const navigation = useContext(NavigationContext);
  useListener(bus, 'app:returned', () => navigation?.isFocused() !== false && quietly(handler));
}

/**
 * Calls back after each change on the platform, and when the network is back; a moment later, since the work that has
 * changed something may yet leave the page, or load it anew itself.
 */
export function afterChanges(look: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const lookSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(look);
  };
  const stop = msg.listen({ 'app:changed': lookSoon });
  return () => {
    clearTimeout(timer);
    stop();
  };
}

/** What was changed by a press has to be in sight before the page is free again: until then it waits for this, too. */
export function tellRenewal(renewal: unknown) {
  if (renewal instanceof Promise) msg.emit('app:renewing', renewal);
}

/**
 * Runs after each change that is made while the page is in front, and when the network is back. A press that has changed
 * something ends with the promise that the handler gives.
 */
export function useAfterChanges(handler: () => unknown) {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(handler);
  useEffect(
    () => afterChanges(() => navigation?.isFocused() !== false && tellRenewal(latest.current())),
    [navigation, latest],
  );
}

/**
 * For what a page loads by hand: runs when it opens, and quietly when it comes back to the front and after each change that
 * is made there. `useServerData` and the lists do it by themselves.
 */
export function useFresh(load: () => unknown) {
  const isOld = useRef(false);
  useListener(bus, 'app:changed', () => (isOld.current = true));
  function renew() {
    const renewal = isRefetch() ? quietly(load) : load();
    if (isOld.current) tellRenewal(renewal);
    isOld.current = false;
  }
  useOnFocus(renew);
  useAfterChanges(() => asRefetch(renew));
}

/** Runs a handler every so many milliseconds while the screen exists; `null` stops it. */
export function useInterval(handler: () => void, milliseconds: number | null) {
  const latest = useLatest(handler);
  useEffect(() => {
    if (milliseconds === null) return;
    const timer = setInterval(() => asRefetch(latest.current), milliseconds);
    return () => clearInterval(timer);
  }, [milliseconds, latest]);
}
