import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { type CurrentPosition, MapModule } from '../../modules/MapModule';

/**
 * Maximum age of a position, in milliseconds. Photos are evidence, and after this time the phone may already be at the
 * next stop.
 */
const maxAgeMs = 120_000;

/**
 * Returns `getRecentPosition`, a function that returns the phone's latest position unless it is too old at the given
 * time, and `positionHint`, a hint for the user if there is no position. The position is updated every minute, because
 * drivers take photos along the way.
 */
export function usePosition() {
  const [latestPosition, setLatestPosition] = useState<CurrentPosition & { requestedAt: number }>({ requestedAt: 0 });
  const [positionHint, setPositionHint] = useState('');
  useEffect(() => {
    let isMounted = true;
    const updatePosition = async () => {
      const requestedAt = Date.now();
      const rememberPosition = (position: CurrentPosition, minPreviousAgeMs = 0) => {
        if (!isMounted || position.latitude === undefined) return;
        setLatestPosition((previous) =>
          requestedAt - previous.requestedAt < minPreviousAgeMs ? previous : { ...position, requestedAt },
        );
      };
      // While the address is loading, keep the earlier position, unless it is too old.
      const position = await MapModule.getCurrentPosition('photo', (point) => rememberPosition(point, maxAgeMs));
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
  const getRecentPosition = (time: number): CurrentPosition =>
    time - latestPosition.requestedAt < maxAgeMs ? latestPosition : {};
  return { getRecentPosition, positionHint };
}
