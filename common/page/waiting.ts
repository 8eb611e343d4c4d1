import { createSharedState } from '@/app/host';
import type { Task } from '@/app/navigation';

/**
 * The focused page while it waits for tasks. `layerNumber` is a number from `nextLayerNumber`: layers that open later
 * have higher numbers.
 */
export type Wait = { layerNumber: number; tasks: readonly Task[]; leave: () => void };
type Question = 'leave' | 'upload';

/**
 * The state of `Lock`, the layer that covers the app during a wait. On Android, each window renders its own `Lock`, and
 * all of them must show the same dialog.
 */
const state = createSharedState<{ wait?: Wait; question?: Question }>({});
const change = (next: ReturnType<typeof state.get>) => state.set({ ...state.get(), ...next });

export const setWait = (wait?: Wait) => change({ wait });

/** Asks whether to leave the page or, during an upload, whether to cancel the upload. */
export function confirmLeaving() {
  const { wait } = state.get();
  // If the page is only reloading after the task, unlock it without asking.
  if (wait && !wait.tasks.length) return wait.leave();
  change({ question: wait?.tasks.some(({ uploads }) => uploads.size) ? 'upload' : 'leave' });
}
export const keepWaiting = () => change({ question: undefined });
export const useWait = state.use;
