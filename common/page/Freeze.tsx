import { type ReactNode, Suspense, use } from 'react';

/** Never settles. A real promise would keep a reference to everything that has ever waited for it. */
const neverSettlingPromise: PromiseLike<never> = { then: () => neverSettlingPromise };

type FreezeProps = { freeze: boolean; children: ReactNode };

function SuspendWhileFrozen({ freeze, children }: FreezeProps) {
  return freeze ? use(neverSettlingPromise) : children;
}

/** While `freeze` is true, its children are hidden, keep their state and never re-render. */
export const Freeze = (props: FreezeProps) => (
  <Suspense fallback={null}>
    <SuspendWhileFrozen {...props} />
  </Suspense>
);
