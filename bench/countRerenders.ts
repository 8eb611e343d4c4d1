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
  const performedWorkFlag = 1;
  const componentTags = [0, 11, 14, 15];
  globalThis.rerenders = { visible: 0, covered: 0 };

  const isVisible = (fiber: Fiber) => {
    let host: Fiber | null = fiber;
    while (host && !(host.stateNode instanceof Element)) host = host.return;
    return !host || (host.stateNode as Element).checkVisibility();
  };
  const countInTree = (fiber: Fiber, previous: Fiber) => {
    if (componentTags.includes(fiber.tag) && fiber.flags & performedWorkFlag)
      globalThis.rerenders[isVisible(fiber) ? 'visible' : 'covered']++;
    // React reuses the child fibers if nothing further down the tree was rendered.
    if (fiber.child === previous.child) return;
    for (let child = fiber.child; child; child = child.sibling)
      if (child.alternate) countInTree(child, child.alternate);
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberUnmount() {},
      onCommitFiberRoot(_: number, { current }: { current: Fiber }) {
        if (current.alternate) countInTree(current, current.alternate);
      },
    },
  });
}
