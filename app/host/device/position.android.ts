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

/** Where the phone is, as the system itself knows; nothing when that cannot be found out. */
export async function readPosition({ maxAge, isQuick }: PositionNeed): Promise<Point | undefined> {
  const system = requireOptionalNativeModule<SystemPosition>('SystemPosition');
  if (!system) return undefined;
  // Who lets the app know only the quarter gives it no more by satellites, and the system tells it anew only every ten
  // minutes: where the quarter is enough, so is that.
  const isRough = await isApproximate();
  const age = isRough && isQuick ? tenMinutes : maxAge;
  const exact = system.locate('gps', patience, age);
  // Radio cells and wireless networks answer at once and indoors, but only know the quarter, and far from towns not even
  // that: satellites get a chance.
  const rough = system.locate('network', patience, age).then(async (place) => {
    const isEnough = isRough || (isQuick && place && place.accuracy <= kilometre);
    if (place && !isEnough) await Promise.race([exact, new Promise((resolve) => setTimeout(resolve, advantage))]);
    return place;
  });
  const found = await Promise.race([exact.then((place) => place ?? rough), rough.then((place) => place ?? exact)]);
  return found ?? undefined;
}
