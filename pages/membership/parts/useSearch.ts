import { useEffect, useRef, useState } from 'react';

/** Asks once at the start and again when the typing has paused; an answer that is no longer the newest is dropped. */
export function useSearch(pause: number, ask: (text: string) => Promise<() => unknown>) {
  const [searched, setSearched] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const newest = useRef(0);

  async function run(text: string) {
    const mine = ++newest.current;
    const show = await ask(text);
    if (mine === newest.current) show();
    setSearched(true);
  }

  useEffect(() => {
    run('');
    return () => {
      clearTimeout(timer.current);
      newest.current = -1;
    };
    // The first list is asked for once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  function search(text: string) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => run(text), pause);
  }
  return { search, searched };
}
