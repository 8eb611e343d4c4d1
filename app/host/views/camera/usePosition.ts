import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { type CurrentPosition, MapModule } from '../../modules/MapModule';

/**
 * Maximum age of a position, in milliseconds. Photos are evidence, and after this time the phone may already be at the
 * next stop.
 */
const maxAge = 120_000;

/**
 * Returns `positionAt`, a function that returns the phone's position at a given time, and `positionHint`, a hint for
 * the user if there is no position. The position is updated every minute, because drivers take photos along the way.
 */
export function usePosition() {
  const [found, setFound] = useState<CurrentPosition & { since: number }>({ since: 0 });
  const [positionHint, setLack] = useState('');
  useEffect(() => {
    let isMounted = true;
    const look = async () => {
      const since = Date.now();
      const show = (position: CurrentPosition, leastAge = 0) => {
        if (!isMounted || position.latitude === undefined) return;
        setFound((previous) => (since - previous.since < leastAge ? previous : { ...position, since }));
      };
      // While the address is loading, keep showing the earlier position, unless it is too old.
      const position = await MapModule.getCurrentPosition('photo', (point) => show(point, maxAge));
      show(position);
      // The approximate location is only updated a few times an hour, so it is usually too old for a photo. Ask the
      // user to turn on the precise location.
      const isRough = position.latitude === undefined && (await MapModule.isLocationApproximate());
      if (isMounted) setLack(isRough ? '请开启精确位置' : '');
    };
    void look();
    const timer = setInterval(look, 60_000);
    const subscription = AppState.addEventListener('change', (now) => {
      if (now === 'active') void look();
    });
    return () => {
      isMounted = false;
      clearInterval(timer);
      subscription.remove();
    };
  }, []);
  const positionAt = (time: number): CurrentPosition => (time - found.since < maxAge ? found : {});
  return { positionAt, positionHint };
}
