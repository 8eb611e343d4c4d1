import { useRef, useState } from 'react';

import type { CashierContextValue, ViewName } from './context';

type ViewEntry = { id: number; name: ViewName; param?: unknown };
type ViewNavigation = Pick<CashierContextValue, 'viewNavigate' | 'viewReplace' | 'viewReset' | 'viewGoBack'>;

/** The package's own stack of views. It never becomes empty: to go back from the last view, it calls `onLeave`. */
export function useViewStack(initialViewName: ViewName, onLeave: CashierContextValue['viewGoBack']) {
  const [stack, setStack] = useState<ViewEntry[]>(() => [{ id: 0, name: initialViewName }]);
  const stackRef = useRef(stack);
  const lastIdRef = useRef(0);

  function setTopView(viewsBelow: ViewEntry[], name: ViewName, param: unknown) {
    stackRef.current = [...viewsBelow, { id: ++lastIdRef.current, name, param }];
    setStack(stackRef.current);
  }
  function removeTopView() {
    stackRef.current = stackRef.current.slice(0, -1);
    setStack(stackRef.current);
  }

  const isViewOpen = (id: number) => stackRef.current.some((entry) => entry.id === id);
  /**
   * Returns the navigation functions for one view. Once the view is closed, late calls do nothing; while it is covered,
   * only `viewReset` works.
   */
  function navigationFor(id: number): ViewNavigation {
    const isTop = () => stackRef.current.at(-1)?.id === id;
    return {
      viewNavigate: (name, ...[param]) => void (isTop() && setTopView(stackRef.current, name, param)),
      viewReplace: (name, ...[param]) => void (isTop() && setTopView(stackRef.current.slice(0, -1), name, param)),
      viewReset: (name, ...[param]) => void (isViewOpen(id) && setTopView([], name, param)),
      viewGoBack(reason) {
        if (!isTop()) return;
        const isLast = stackRef.current.length === 1;
        if (isLast || reason) onLeave(reason);
        if (!isLast) removeTopView();
      },
    };
  }
  return { stack, navigationFor, isViewOpen };
}
