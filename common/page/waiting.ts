import { sharedValue } from '@/app/host';
import type { Held } from '@/app/navigation';

/** The page in front, while it waits for works; `turn` tells whether a layer has opened since. */
export type Wait = { turn: number; works: readonly Held[]; leave: () => void };
type Question = 'leave' | 'upload';

const state = sharedValue<{ wait?: Wait; question?: Question }>({});
const change = (next: ReturnType<typeof state.get>) => state.set({ ...state.get(), ...next });

export const setWait = (wait?: Wait) => change({ wait });

/**
 * Asks once for all windows, since on Android each draws the lock by itself; what has been asked is what gets done. When
 * the work is done, and only what it has changed is still to come, there is nothing to ask.
 */
export function askToLeave() {
  const { wait } = state.get();
  if (wait && !wait.works.length) return wait.leave();
  change({ question: wait?.works.some(({ uploads }) => uploads.size) ? 'upload' : 'leave' });
}
export const waitOn = () => change({ question: undefined });
export const useWait = state.use;
