import { useRef } from 'react';

import { type CurrentPosition, MapModule } from '@/app/host';
import { useFresh } from '@/app/navigation';
import { _ } from '@/app/utils';

/** After so many kilometres other things are near. */
const far = 1;
/** Milliseconds for which the phone is not looked for again: it may only remember a place, or know it roughly. */
const glance = 300_000;

/**
 * For what is shown by the place where the phone was found: tells where it is when the user comes back to the page or to
 * the app far from there.
 */
export function useMoved(from: CurrentPosition | null | undefined, take: (now: CurrentPosition) => unknown) {
  const lookedAt = useRef(Date.now());
  async function look() {
    const { latitude, longitude } = from ?? {};
    if (!latitude || !longitude || Math.abs(Date.now() - lookedAt.current) < glance) return;
    lookedAt.current = Date.now();
    const now = await MapModule.getCurrentPosition('point');
    if (!now.latitude || !now.longitude) return;
    if (Number(_.getDistance(latitude, longitude, now.latitude, now.longitude)) >= far) take(now);
  }
  // No press waits for it.
  useFresh(() => void look());
}
