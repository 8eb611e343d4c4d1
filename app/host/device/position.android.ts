import { requireOptionalNativeModule } from 'expo';

import type { Point } from '../datum';

import { isApproximate } from './mayLocate';
import type { PositionNeed } from './position';

/** Our own code, in modules/position. */
type SystemPosition = {
  locate(source: 'gps' | 'network', patience: number, maxAge: number): Promise<(Point & { accuracy: number }) | null>;
};

const patience = 9_000;
const advantage = 5_000;
const kilometre = 1_000;
const tenMinutes = 600_000;

/** Returns the phone's position as measured by the system itself, or `undefined` if it can't be found. */
export async function readPosition({ maxAge, isQuick }: PositionNeed): Promise<Point | undefined> {
  const system = requireOptionalNativeModule<SystemPosition>('SystemPosition');
  if (!system) return undefined;
  // If the user permits only an approximate position, GPS is no more accurate, and the system updates the position only
  // every ten minutes. So if a rough position is enough, a ten-minute-old one is accepted.
  const isRough = await isApproximate();
  const age = isRough && isQuick ? tenMinutes : maxAge;
  const exact = system.locate('gps', patience, age);
  // Mobile and Wi-Fi networks give a rough position at once, even indoors. But far from towns it may be kilometres off,
  // so GPS gets a few seconds to find a better one.
  const rough = system.locate('network', patience, age).then(async (place) => {
    const isEnough = isRough || (isQuick && place && place.accuracy <= kilometre);
    if (place && !isEnough) await Promise.race([exact, new Promise((resolve) => setTimeout(resolve, advantage))]);
    return place;
  });
  const found = await Promise.race([exact.then((place) => place ?? rough), rough.then((place) => place ?? exact)]);
  return found ?? undefined;
}
