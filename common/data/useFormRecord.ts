import { useRef, useState } from 'react';

import { changesSince } from './changesOnto';

/**
 * A record on a form. `change` builds on the newest state, also after a reply that took its time, and gives the next;
 * `newest` is for handlers that have waited since they were drawn. `rebase` puts what was changed here onto the record
 * as it is now, so that saving it undoes nothing of what others have changed: see `changesSince`.
 */
export function useFormRecord<Fields>(start: () => Fields) {
  const [record, setRecord] = useState(start);
  const [changes] = useState(() => changesSince(record as Fields & object));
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
