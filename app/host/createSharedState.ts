import { useSyncExternalStore } from 'react';

/** A value that is stored outside the components. Components that call `use` re-render when it changes. */
export function createSharedState<Value>(initialValue: Value) {
  let currentValue = initialValue;
  const listeners = new Set<() => void>();
  const get = () => currentValue;
  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }
  return {
    get,
    set(newValue: Value) {
      currentValue = newValue;
      listeners.forEach((listener) => listener());
    },
    use: () => useSyncExternalStore(subscribe, get, get),
  };
}
