import { type EffectCallback, useEffect } from 'react';

/** Runs once, when the screen or part that calls it opens; what it returns runs when that closes. */
export function useEffectOnce(run: EffectCallback) {
  // What the function reads may change later; the opening is over then.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(run, []);
}
