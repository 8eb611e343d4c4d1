import { useRef, useState } from 'react';

import { createChangeMerger } from './mergeChanges';

/**
 * Holds the record that a form edits. Returns `[record, change, getLatest, rebase]`:
 * - `change` takes a function that turns the latest record into the next one, so it is safe to call after a slow reply.
 * - `getLatest` returns the latest record, for handlers whose own `record` may be outdated.
 * - `rebase` applies the changes made here to the platform's current record, so that saving doesn't undo what others
 *   have changed: see `createChangeMerger`.
 */
export function useFormRecord<Fields>(getInitialRecord: () => Fields) {
  const [record, setRecord] = useState(getInitialRecord);
  const [mergeFormChanges] = useState(() => createChangeMerger(record as Fields & object));
  const latestRecord = useRef(record);
  function change(update: (previous: Fields) => Fields) {
    latestRecord.current = update(latestRecord.current);
    setRecord(latestRecord.current);
    return latestRecord.current;
  }
  const rebase = (currentRecord: Fields & object, groups?: readonly (readonly (keyof Fields)[])[]) =>
    mergeFormChanges(currentRecord, latestRecord.current as Fields & object, groups);
  return [record, change, () => latestRecord.current, rebase] as const;
}
