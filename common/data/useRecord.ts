import { useRef, useState } from 'react';

/**
 * A record on a form. `change` builds on the newest state, also after a reply that took its time, and gives the next;
 * `newest` is for handlers that have waited since they were drawn.
 */
export function useRecord<Fields>(first: () => Fields) {
  const [record, setRecord] = useState(first);
  const newest = useRef(record);
  function change(next: (now: Fields) => Fields) {
    newest.current = next(newest.current);
    setRecord(newest.current);
    return newest.current;
  }
  return [record, change, () => newest.current] as const;
}
