import { useRef } from 'react';

import { type CurrentPosition, MapModule, useLatest } from '@/app/host';
import { useFresh } from '@/app/navigation';
import { _ } from '@/app/utils';

/**
 * Minimum time between two requests for the phone's position, in milliseconds. More frequent requests might only return
 * the same cached position.
 */
const glance = 300_000;

/**
 * Calls `take` when the user returns to the page or the app, and has moved at least `far` kilometres away from `from`.
 * For example, a list of nearby places then has to be reloaded.
 */
export function useMoved(from: CurrentPosition | null | undefined, take: (now: CurrentPosition) => unknown, far = 1) {
  const lookedAt = useRef(Date.now());
  const latest = useLatest({ from, take });
  async function look() {
    const { latitude, longitude } = from ?? {};
    if (!latitude || !longitude || Math.abs(Date.now() - lookedAt.current) < glance) return;
    lookedAt.current = Date.now();
    const now = await MapModule.getCurrentPosition('point');
    // The user may have selected another place in the meantime.
    if (!now.latitude || !now.longitude || from !== latest.current.from) return;
    if (Number(_.getDistance(latitude, longitude, now.latitude, now.longitude)) >= far) latest.current.take(now);
  }
  // Don't return a promise. After a change, `useFresh` would lock the page until that promise resolves, but the user
  // doesn't have to wait for the position.
  useFresh(() => void look());
}
