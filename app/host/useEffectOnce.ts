import { type EffectCallback, useEffect } from 'react';

/**
 * Runs a function once, when the component mounts. The cleanup function that it returns runs when the component
 * unmounts.
 */
export function useEffectOnce(effect: EffectCallback) {
  // Values that the function reads may change later, but it must not run again.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(effect, []);
}
