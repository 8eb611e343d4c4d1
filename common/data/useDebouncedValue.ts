import { useEffect, useState } from 'react';

/** Returns the typed text once the user has stopped typing for `delayMs` milliseconds. */
export function useDebouncedValue(text: string, delayMs = 400) {
  const [debouncedText, setDebouncedText] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setDebouncedText(text), delayMs);
    return () => clearTimeout(timer);
  }, [text, delayMs]);
  return debouncedText;
}
