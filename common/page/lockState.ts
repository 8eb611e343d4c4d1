import { createSharedState } from '@/app/host';
import type { Task } from '@/app/navigation';

/**
 * The lock of the focused page, which is waiting for tasks. `layerNumber` is a number from `createSequenceNumber`:
 * layers that open later have higher numbers.
 */
export type ActiveLock = { layerNumber: number; tasks: readonly Task[]; leave: () => void };
type LockDialog = 'leave' | 'upload';

/**
 * The state of `Lock`, the layer that covers the app during a wait. On Android, each window renders its own `Lock`, and
 * all of them must show the same dialog.
 */
const state = createSharedState<{ activeLock?: ActiveLock; dialog?: LockDialog }>({});
const update = (changes: ReturnType<typeof state.get>) => state.set({ ...state.get(), ...changes });

export const setActiveLock = (activeLock?: ActiveLock) => update({ activeLock });

/** Asks whether to leave the page or, during an upload, whether to cancel the upload. */
export function confirmLeaving() {
  const { activeLock } = state.get();
  // If the page is only reloading after the task, unlock it without asking.
  if (activeLock && !activeLock.tasks.length) return activeLock.leave();
  update({ dialog: activeLock?.tasks.some(({ cancellableSteps }) => cancellableSteps.size) ? 'upload' : 'leave' });
}
export const closeLockDialog = () => update({ dialog: undefined });
export const useLockState = state.use;
