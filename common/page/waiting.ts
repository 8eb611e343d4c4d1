import { sharedValue } from '@/app/host';
import type { Held } from '@/app/navigation';

/** The focused page while it waits for tasks. `turn` shows whether a layer has opened since the wait began. */
export type Wait = { turn: number; works: readonly Held[]; leave: () => void };
type Question = 'leave' | 'upload';

const state = sharedValue<{ wait?: Wait; question?: Question }>({});
const change = (next: ReturnType<typeof state.get>) => state.set({ ...state.get(), ...next });

export const setWait = (wait?: Wait) => change({ wait });

/**
 * Asks the user whether to leave the page or to cancel an upload. On Android, each window renders its own lock, but all
 * of them use the same dialog. If the task has finished and only its changes are still loading, unlocks the page
 * without asking.
 */
export function askToLeave() {
  const { wait } = state.get();
  if (wait && !wait.works.length) return wait.leave();
  change({ question: wait?.works.some(({ uploads }) => uploads.size) ? 'upload' : 'leave' });
}
export const waitOn = () => change({ question: undefined });
export const useWait = state.use;
