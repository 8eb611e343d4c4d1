import { type EffectCallback, useEffect } from 'react';

/**
 * Runs a function once, when the component that calls this hook opens. The function that it returns runs when the
 * component closes.
 */
export function useEffectOnce(run: EffectCallback) {
  // Values that the function reads may change later, but it must not run again.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(run, []);
}
