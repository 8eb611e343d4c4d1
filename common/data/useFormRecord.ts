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
  const recordRef = useRef(record);
  function change(update: (previous: Fields) => Fields) {
    recordRef.current = update(recordRef.current);
    setRecord(recordRef.current);
    return recordRef.current;
  }
  const rebase = (currentRecord: Fields & object, dependentFieldGroups?: readonly (readonly (keyof Fields)[])[]) =>
    mergeFormChanges(currentRecord, recordRef.current as Fields & object, dependentFieldGroups);
  return [record, change, () => recordRef.current, rebase] as const;
}
