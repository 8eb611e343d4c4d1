import { useRef } from 'react';

import { type CurrentPosition, MapModule, useLatest } from '@/app/host';
import { useFresh } from '@/app/navigation';
import { _ } from '@/app/utils';

/** Milliseconds for which the phone is not looked for again: it may only remember a place, or know it roughly. */
const glance = 300_000;

/**
 * For what is shown by the place where the phone was found: tells where it is when the user comes back to the page or to
 * the app `far` from there: after so many kilometres other things are near.
 */
export function useMoved(from: CurrentPosition | null | undefined, take: (now: CurrentPosition) => unknown, far = 1) {
  const lookedAt = useRef(Date.now());
  const latest = useLatest({ from, take });
  async function look() {
    const { latitude, longitude } = from ?? {};
    if (!latitude || !longitude || Math.abs(Date.now() - lookedAt.current) < glance) return;
    lookedAt.current = Date.now();
    const now = await MapModule.getCurrentPosition('point');
    // Meanwhile the user may have chosen another place himself.
    if (!now.latitude || !now.longitude || from !== latest.current.from) return;
    if (Number(_.getDistance(latitude, longitude, now.latitude, now.longitude)) >= far) latest.current.take(now);
  }
  // No press waits for it.
  useFresh(() => void look());
}
