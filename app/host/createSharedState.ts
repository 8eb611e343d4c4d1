import { useSyncExternalStore } from 'react';

/** A value that is stored outside the components. Components that call `use` re-render when it changes. */
export function createSharedState<Value>(first: Value) {
  let now = first;
  const watchers = new Set<() => void>();
  const get = () => now;
  function watch(tell: () => void) {
    watchers.add(tell);
    return () => void watchers.delete(tell);
  }
  return {
    get,
    set(next: Value) {
      now = next;
      watchers.forEach((tell) => tell());
    },
    use: () => useSyncExternalStore(watch, get, get),
  };
}
