import { useLayoutEffect, useRef } from 'react';

/**
 * Returns a ref with the value of the latest render, for listeners and timers that were set up during an earlier one.
 */
export function useLatest<Value>(value: Value) {
  const latestRef = useRef(value);
  useLayoutEffect(() => {
    latestRef.current = value;
  });
  return latestRef;
}
