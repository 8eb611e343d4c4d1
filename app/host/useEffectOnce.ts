import { type EffectCallback, useEffect } from 'react';

/**
 * Runs a function once, when the component that calls this hook opens. The function that it returns runs when the
 * component closes.
 */
export function useEffectOnce(run: EffectCallback) {
  // What the function reads may change later, but then the component is already open.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(run, []);
}
