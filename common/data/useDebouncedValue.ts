import { useEffect, useState } from 'react';

/** Returns the typed text once the user has stopped typing for `pause` milliseconds. */
export function useDebouncedValue(text: string, pause = 400) {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), pause);
    return () => clearTimeout(timer);
  }, [text, pause]);
  return settled;
}
