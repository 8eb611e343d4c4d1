import { type ReactNode, Suspense, use } from 'react';

/** Never ends. A real promise would remember everything that has ever waited for it. */
const never: PromiseLike<never> = { then: () => never };

type FreezeProps = { freeze: boolean; children: ReactNode };

function Gate({ freeze, children }: FreezeProps) {
  return freeze ? use(never) : children;
}

/** While `freeze`, its children stay as they are, out of sight, and nothing draws them again. */
export const Freeze = (props: FreezeProps) => (
  <Suspense fallback={null}>
    <Gate {...props} />
  </Suspense>
);
