import { useLayoutEffect, useRef } from 'react';

/** Holds what was given at the latest draw, for listeners and timers that were set up at an earlier one. */
export function useLatest<Value>(value: Value) {
  const newest = useRef(value);
  useLayoutEffect(() => {
    newest.current = value;
  });
  return newest;
}
