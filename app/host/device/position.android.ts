import { requireOptionalNativeModule } from 'expo';

import type { Point } from '../datum';

import type { PositionOptions } from './position';
import { isLocationApproximate } from './requestLocationPermission';

/** Our own native module, in modules/position. */
type SystemPosition = {
  locate(source: 'gps' | 'network', patience: number, maxAge: number): Promise<(Point & { accuracy: number }) | null>;
};

const patience = 9_000;
const advantage = 5_000;
const kilometre = 1_000;
const tenMinutes = 600_000;

/** Returns the phone's position according to the system's own location service, or `undefined` if it can't be found. */
export async function readPosition({ maxAgeMs, isQuick }: PositionOptions): Promise<Point | undefined> {
  const system = requireOptionalNativeModule<SystemPosition>('SystemPosition');
  if (!system) return undefined;
  // If the app only has access to the approximate location, Android updates it every ten minutes. That is recent
  // enough, except when the position has to prove where a photo was taken.
  const isRough = await isLocationApproximate();
  const age = isRough && isQuick ? tenMinutes : maxAgeMs;
  const exact = system.locate('gps', patience, age);
  // Mobile and Wi-Fi networks give a rough position immediately, even indoors. But far from towns it can be kilometres
  // off, so give GPS a few seconds to find a better one.
  const rough = system.locate('network', patience, age).then(async (place) => {
    // For the approximate location, GPS is no more accurate than Wi-Fi and mobile networks.
    const isEnough = isRough || (isQuick && place && place.accuracy <= kilometre);
    if (place && !isEnough) await Promise.race([exact, new Promise((resolve) => setTimeout(resolve, advantage))]);
    return place;
  });
  const found = await Promise.race([exact.then((place) => place ?? rough), rough.then((place) => place ?? exact)]);
  return found ?? undefined;
}
