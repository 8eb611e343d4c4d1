import { useRef, useState } from 'react';

import type { CashierContextValue, ViewName } from './context';

type Entry = { id: number; name: ViewName; param?: unknown };
type Moves = Pick<CashierContextValue, 'viewNavigate' | 'viewReplace' | 'viewReset' | 'viewGoBack'>;

/** The package's own stack of views. It never becomes empty: to go back from the last view, it calls `onLeave`. */
export function useViewStack(first: ViewName, onLeave: CashierContextValue['viewGoBack']) {
  const [stack, setStack] = useState<Entry[]>(() => [{ id: 0, name: first }]);
  const newest = useRef(stack);
  const lastId = useRef(0);

  function put(below: Entry[], name: ViewName, param: unknown) {
    newest.current = [...below, { id: ++lastId.current, name, param }];
    setStack(newest.current);
  }
  function drop() {
    newest.current = newest.current.slice(0, -1);
    setStack(newest.current);
  }

  const isViewOpen = (id: number) => newest.current.some((entry) => entry.id === id);
  /**
   * Returns the navigation functions for one view. Once the view is closed, late calls do nothing; while it is covered,
   * only `viewReset` works.
   */
  function navigationFor(id: number): Moves {
    const isTop = () => newest.current.at(-1)?.id === id;
    return {
      viewNavigate: (name, ...[param]) => void (isTop() && put(newest.current, name, param)),
      viewReplace: (name, ...[param]) => void (isTop() && put(newest.current.slice(0, -1), name, param)),
      viewReset: (name, ...[param]) => void (isViewOpen(id) && put([], name, param)),
      viewGoBack(reason) {
        if (!isTop()) return;
        const isLast = newest.current.length === 1;
        if (isLast || reason) onLeave(reason);
        if (!isLast) drop();
      },
    };
  }
  return { stack, navigationFor, isViewOpen };
}
