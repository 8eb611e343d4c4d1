import { type Ref, useEffect, useState } from 'react';

function give<Handle>(ref: Ref<Handle> | undefined, handle: Handle | null) {
  if (typeof ref === 'function') ref(handle);
  else if (ref) ref.current = handle;
}

/**
 * Like `useImperativeHandle`, but the operations stay available while another page covers this one. So a list can be
 * reloaded before the user returns to it.
 */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, operations: Handle) {
  const [handle] = useState(operations);
  useEffect(() => {
    Object.assign(handle, operations);
  });
  useEffect(() => {
    give(ref, handle);
    return () => give(ref, null);
  }, [ref, handle]);
}
