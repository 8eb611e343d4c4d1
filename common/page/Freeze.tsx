import { type ReactNode, Suspense, use } from 'react';

/** Never settles. A real promise would keep a reference to everything that has ever waited for it. */
const never: PromiseLike<never> = { then: () => never };

type FreezeProps = { freeze: boolean; children: ReactNode };

function Gate({ freeze, children }: FreezeProps) {
  return freeze ? use(never) : children;
}

/** While `freeze` is true, its children are hidden, keep their state and never re-render. */
export const Freeze = (props: FreezeProps) => (
  <Suspense fallback={null}>
    <Gate {...props} />
  </Suspense>
);
