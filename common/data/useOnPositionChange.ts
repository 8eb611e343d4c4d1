import { useRef } from 'react';

import { type CurrentPosition, MapModule, useLatest } from '@/app/host';
import { useReloadOnFocus } from '@/app/navigation';
import { _ } from '@/app/utils';

/**
 * Minimum time between two requests for the phone's position, in milliseconds. More frequent requests might only return
 * the same cached position.
 */
const minIntervalMs = 300_000;

/**
 * Calls `onChange` when the user returns to the page or the app, and has moved at least `minDistanceKm` kilometres away
 * from `position`. For example, a list of nearby places then has to be reloaded.
 */
export function useOnPositionChange(
  position: CurrentPosition | null | undefined,
  onChange: (newPosition: CurrentPosition) => unknown,
  minDistanceKm = 1,
) {
  const lastCheckedAtRef = useRef(Date.now());
  const latestArgsRef = useLatest({ position, onChange });
  async function checkPosition() {
    const { latitude, longitude } = position ?? {};
    if (!latitude || !longitude || Math.abs(Date.now() - lastCheckedAtRef.current) < minIntervalMs) return;
    lastCheckedAtRef.current = Date.now();
    const currentPosition = await MapModule.getCurrentPosition('point');
    // The user may have selected another place in the meantime.
    if (!currentPosition.latitude || !currentPosition.longitude || position !== latestArgsRef.current.position) return;
    if (
      Number(_.getDistance(latitude, longitude, currentPosition.latitude, currentPosition.longitude)) >= minDistanceKm
    )
      latestArgsRef.current.onChange(currentPosition);
  }
  // Don't return a promise. After a change, `useReloadOnFocus` would lock the page until that promise resolves, but the
  // user doesn't have to wait for the position.
  useReloadOnFocus(() => void checkPosition());
}
