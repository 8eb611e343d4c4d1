import { useRef, useState } from 'react';

import { createChangeMerger } from './mergeChanges';

/**
 * Holds the record that a form edits. Returns `[record, change, newest, rebase]`:
 * - `change` takes a function that turns the latest record into the next one, so it is safe to call after a slow reply.
 * - `newest` returns the latest record, for handlers whose own `record` may be outdated.
 * - `rebase` applies the changes made here to the platform's current record, so that saving doesn't undo what others
 *   have changed: see `createChangeMerger`.
 */
export function useFormRecord<Fields>(start: () => Fields) {
  const [record, setRecord] = useState(start);
  const [changes] = useState(() => createChangeMerger(record as Fields & object));
  const newest = useRef(record);
  function change(next: (now: Fields) => Fields) {
    newest.current = next(newest.current);
    setRecord(newest.current);
    return newest.current;
  }
  const rebase = (now: Fields & object, groups?: readonly (readonly (keyof Fields)[])[]) =>
    changes(now, newest.current as Fields & object, groups);
  return [record, change, () => newest.current, rebase] as const;
}
