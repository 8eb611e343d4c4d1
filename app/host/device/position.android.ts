import { requireOptionalNativeModule } from 'expo';

import type { Point } from '../datum';

import type { PositionOptions } from './position';
import { isLocationApproximate } from './requestLocationPermission';

/** Our own native module, in modules/position. */
type SystemPosition = {
  locate(
    source: 'gps' | 'network',
    timeoutMs: number,
    maxAgeMs: number,
  ): Promise<(Point & { accuracy: number }) | null>;
};

const timeoutMs = 9_000;
const extraGpsTimeMs = 5_000;
const kilometreInMetres = 1_000;
const tenMinutesMs = 600_000;

/** Returns the phone's position according to the system's own location service, or `undefined` if it can't be found. */
export async function readPosition({ maxAgeMs, isUrgent }: PositionOptions): Promise<Point | undefined> {
  const positionModule = requireOptionalNativeModule<SystemPosition>('SystemPosition');
  if (!positionModule) return undefined;
  // If the app only has access to the approximate location, Android updates it every ten minutes. That is recent
  // enough, except when the position has to prove where a photo was taken.
  const isApproximate = await isLocationApproximate();
  const allowedAgeMs = isApproximate && isUrgent ? tenMinutesMs : maxAgeMs;
  const gpsRequest = positionModule.locate('gps', timeoutMs, allowedAgeMs);
  // Mobile and Wi-Fi networks give a rough position immediately, even indoors. But far from towns it can be kilometres
  // off, so give GPS a few seconds to find a better one.
  const networkRequest = positionModule.locate('network', timeoutMs, allowedAgeMs).then(async (position) => {
    // For the approximate location, GPS is no more accurate than Wi-Fi and mobile networks.
    const isGoodEnough = isApproximate || (isUrgent && position && position.accuracy <= kilometreInMetres);
    if (position && !isGoodEnough)
      await Promise.race([gpsRequest, new Promise((resolve) => setTimeout(resolve, extraGpsTimeMs))]);
    return position;
  });
  const firstPosition = await Promise.race([
    gpsRequest.then((position) => position ?? networkRequest),
    networkRequest.then((position) => position ?? gpsRequest),
  ]);
  return firstPosition ?? undefined;
}
