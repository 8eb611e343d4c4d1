import type { LocationObject } from 'expo-location';

import type { Point } from '../datum';

import { isApproximate } from './mayLocate';

export type PositionNeed = {
  /** How many milliseconds old a position may be that the phone only remembers. */
  maxAge: number;
  /** Whether a kilometre more or less does not matter, but time does. */
  isQuick?: boolean;
};

const patience = 9_000;
const minute = 60_000;

/** Where the phone is; nothing when that cannot be found out. */
export async function readPosition({ maxAge, isQuick }: PositionNeed): Promise<Point | undefined> {
  const location = await import('expo-location');
  const accuracy = isQuick ? location.Accuracy.Low : location.Accuracy.Balanced;
  // Who lets the app know only the quarter gets a new one a few times an hour: young enough, but no witness for a photo.
  const isEnough = (isQuick || maxAge > minute) && (await isApproximate());
  const age = isEnough ? 20 * minute : maxAge;
  const isOld = ({ timestamp }: LocationObject) => Date.now() - timestamp > age;

  // An iPhone may answer with the place where it was hours ago.
  const answer = await location.getCurrentPositionAsync({ accuracy }).catch(() => undefined);
  if (answer && !isOld(answer)) return answer.coords;
  const known = await location.getLastKnownPositionAsync({ maxAge: age });
  if (known) return known.coords;

  // Or it gives up where it has only begun to look.
  let hear = (_?: LocationObject) => {};
  const heard = new Promise<LocationObject | undefined>((resolve) => (hear = resolve));
  const listen = (place: LocationObject) => isOld(place) || hear(place);
  const watch = await location.watchPositionAsync({ accuracy }, listen, () => hear());
  setTimeout(hear, patience);
  const place = await heard;
  watch.remove();
  return place?.coords;
}
