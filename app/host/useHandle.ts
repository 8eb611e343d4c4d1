import { type Ref, useEffect, useState } from 'react';

function setRef<Handle>(ref: Ref<Handle> | undefined, handle: Handle | null) {
  if (typeof ref === 'function') ref(handle);
  else if (ref) ref.current = handle;
}

/**
 * Like `useImperativeHandle`, but the operations stay available while another page covers this one. So a list can be
 * reloaded before the user returns to it.
 */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, methods: Handle) {
  const [handle] = useState(methods);
  useEffect(() => {
    Object.assign(handle, methods);
  });
  useEffect(() => {
    setRef(ref, handle);
    return () => setRef(ref, null);
  }, [ref, handle]);
}
