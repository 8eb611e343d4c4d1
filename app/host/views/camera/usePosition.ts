import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { type CurrentPosition, MapModule } from '../../modules/MapModule';

/**
 * Maximum age of a position, in milliseconds. Photos are evidence, and after this time the phone may already be at the
 * next stop.
 */
const maxAgeMs = 120_000;

/** Positions are numbered, because the clock can be corrected between two of them. */
type LatestPosition = CurrentPosition & { number: number; requestedAt: number };

/** A position that seems to come from the future is from before a correction of the clock, so its age is unknown. */
const isRecent = ({ requestedAt }: LatestPosition, time: number) => Math.abs(time - requestedAt) < maxAgeMs;

/**
 * Returns `getRecentPosition`, a function that returns the phone's latest position unless it is too old at the given
 * time, and `positionHint`, a hint for the user if there is no position. The position is updated every minute, because
 * drivers take photos along the way. `getTime` returns the current time.
 */
export function usePosition(getTime: () => number) {
  const [latestPosition, setLatestPosition] = useState<LatestPosition>({ number: 0, requestedAt: 0 });
  const [positionHint, setPositionHint] = useState('');
  const lastNumberRef = useRef(0);
  const getLatestTime = useEffectEvent(getTime);
  useEffect(() => {
    let isMounted = true;
    const updatePosition = async () => {
      const number = ++lastNumberRef.current;
      const requestedAt = getLatestTime();
      const rememberPosition = (position: CurrentPosition, keepsRecent = false) => {
        if (!isMounted || position.latitude === undefined) return;
        setLatestPosition((previous) =>
          number < previous.number || (keepsRecent && isRecent(previous, requestedAt))
            ? previous
            : { ...position, number, requestedAt },
        );
      };
      // While the address is loading, keep the earlier position, unless it is too old.
      const position = await MapModule.getCurrentPosition('photo', (point) => rememberPosition(point, true));
      rememberPosition(position);
      // The approximate location is only updated a few times an hour, so it is usually too old for a photo. Ask the
      // user to turn on the precise location.
      const needsPreciseLocation = position.latitude === undefined && (await MapModule.isLocationApproximate());
      if (isMounted) setPositionHint(needsPreciseLocation ? '请开启精确位置' : '');
    };
    void updatePosition();
    const timer = setInterval(updatePosition, 60_000);
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void updatePosition();
    });
    return () => {
      isMounted = false;
      clearInterval(timer);
      subscription.remove();
    };
  }, []);
  const getRecentPosition = (time: number): CurrentPosition => (isRecent(latestPosition, time) ? latestPosition : {});
  return { getRecentPosition, positionHint };
}
