import type { LocationObject } from 'expo-location';

import type { Point } from '../datum';

import { isLocationApproximate } from './requestLocationPermission';

export type PositionOptions = {
  /** Maximum age of a cached position, in milliseconds. */
  maxAgeMs: number;
  /** Whether a fast result matters more than a precise one: a kilometre off is good enough. */
  isUrgent?: boolean;
};

const timeoutMs = 9_000;
const minuteMs = 60_000;

/** Returns the phone's position, or `undefined` if it can't be found. */
export async function readPosition({ maxAgeMs, isUrgent }: PositionOptions): Promise<Point | undefined> {
  const location = await import('expo-location');
  const accuracy = isUrgent ? location.Accuracy.Low : location.Accuracy.Balanced;
  // If the app only has access to the approximate location, the phone updates it just a few times an hour. That is
  // recent enough for most purposes, but not to prove where a photo was taken.
  const acceptsOlderPosition = (isUrgent || maxAgeMs > minuteMs) && (await isLocationApproximate());
  const allowedAgeMs = acceptsOlderPosition ? 20 * minuteMs : maxAgeMs;
  function isOld({ timestamp }: LocationObject) {
    const age = Date.now() - timestamp;
    // After the phone's clock has been set back, an old position seems to come from the future. An urgent request accepts
    // it: a driver with a wrong clock must still be able to grab a source.
    return (isUrgent ? age : Math.abs(age)) > allowedAgeMs;
  }

  // An iPhone may return a position that is hours old.
  const currentPosition = await location.getCurrentPositionAsync({ accuracy }).catch(() => undefined);
  if (currentPosition && !isOld(currentPosition)) return currentPosition.coords;
  const lastKnownPosition = await location.getLastKnownPositionAsync({ maxAge: allowedAgeMs });
  if (lastKnownPosition && !isOld(lastKnownPosition)) return lastKnownPosition.coords;

  // The phone has returned an old position, or an error because it has only just started searching. In both cases, wait
  // for a recent position.
  let resolvePosition = (_?: LocationObject) => {};
  const nextPositionPromise = new Promise<LocationObject | undefined>((resolve) => (resolvePosition = resolve));
  const handlePosition = (position: LocationObject) => isOld(position) || resolvePosition(position);
  const subscription = await location.watchPositionAsync({ accuracy }, handlePosition, () => resolvePosition());
  setTimeout(resolvePosition, timeoutMs);
  const position = await nextPositionPromise;
  subscription.remove();
  return position?.coords;
}
