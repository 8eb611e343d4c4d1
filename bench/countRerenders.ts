type Fiber = {
  flags: number;
  tag: number;
  child: Fiber | null;
  sibling: Fiber | null;
  return: Fiber | null;
  alternate: Fiber | null;
  stateNode: unknown;
};

declare global {
  /** The number of component re-renders on visible and on covered pages since the counters were last reset. */
  var rerenders: { visible: number; covered: number };
}

/** Runs in the page before React loads, and receives what React reports to its DevTools. */
export function countRerenders() {
  const performedWork = 1;
  const components = [0, 11, 14, 15];
  globalThis.rerenders = { visible: 0, covered: 0 };

  const isSeen = (fiber: Fiber) => {
    let host: Fiber | null = fiber;
    while (host && !(host.stateNode instanceof Element)) host = host.return;
    return !host || (host.stateNode as Element).checkVisibility();
  };
  const walk = (now: Fiber, before: Fiber) => {
    if (components.includes(now.tag) && now.flags & performedWork)
      globalThis.rerenders[isSeen(now) ? 'visible' : 'covered']++;
    // React reuses the child fibers if nothing further down the tree was rendered.
    if (now.child === before.child) return;
    for (let child = now.child; child; child = child.sibling) if (child.alternate) walk(child, child.alternate);
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot(_: number, { current }: { current: Fiber }) {
        if (current.alternate) walk(current, current.alternate);
      },
    },
  });
}
