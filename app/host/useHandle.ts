import { type Ref, useEffect, useState } from 'react';

function give<Handle>(ref: Ref<Handle> | undefined, handle: Handle | null) {
  if (typeof ref === 'function') ref(handle);
  else if (ref) ref.current = handle;
}

/**
 * Gives a widget's operations to the screen that holds a reference to it. They stay with the screen while another one
 * covers it, where React's own hook takes them away: so a list can be told to reload before the user is back.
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
