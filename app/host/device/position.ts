import type { LocationObject } from 'expo-location';

import type { Point } from '../datum';

import { isLocationApproximate } from './requestLocationPermission';

export type PositionOptions = {
  /** Maximum age of a cached position, in milliseconds. */
  maxAgeMs: number;
  /** Whether a fast result matters more than a precise one: a kilometre off is good enough. */
  isQuick?: boolean;
};

const patience = 9_000;
const minute = 60_000;

/** Returns the phone's position, or `undefined` if it can't be found. */
export async function readPosition({ maxAgeMs, isQuick }: PositionOptions): Promise<Point | undefined> {
  const location = await import('expo-location');
  const accuracy = isQuick ? location.Accuracy.Low : location.Accuracy.Balanced;
  // If the app only has access to the approximate location, the phone updates it just a few times an hour. That is
  // recent enough for most purposes, but not to prove where a photo was taken.
  const isEnough = (isQuick || maxAgeMs > minute) && (await isLocationApproximate());
  const age = isEnough ? 20 * minute : maxAgeMs;
  const isOld = ({ timestamp }: LocationObject) => Date.now() - timestamp > age;

  // An iPhone may return a position that is hours old.
  const answer = await location.getCurrentPositionAsync({ accuracy }).catch(() => undefined);
  if (answer && !isOld(answer)) return answer.coords;
  const known = await location.getLastKnownPositionAsync({ maxAge: age });
  if (known) return known.coords;

  // The phone has returned an old position, or an error because it has only just started searching. In both cases, wait
  // for a recent position.
  let hear = (_?: LocationObject) => {};
  const heard = new Promise<LocationObject | undefined>((resolve) => (hear = resolve));
  const listen = (place: LocationObject) => isOld(place) || hear(place);
  const watch = await location.watchPositionAsync({ accuracy }, listen, () => hear());
  setTimeout(hear, patience);
  const place = await heard;
  watch.remove();
  return place?.coords;
}
