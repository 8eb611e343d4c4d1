import { useState } from 'react';
import { Keyboard } from 'react-native';

export type Action = () => unknown;

// Whether the request layer has already shown this error to the user.
const wasTold = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

const takesTime = (outcome: unknown): outcome is Promise<unknown> =>
  typeof (outcome as { then?: unknown } | undefined | null)?.then === 'function';

/** Returns a function that runs an action and ignores further calls until the action has finished. */
export function createActionGuard(onBusy?: (isBusy: boolean) => void) {
  let isBusy = false;
  function turn(next: boolean) {
    isBusy = next;
    onBusy?.(next);
  }

  async function waitFor(outcome: Promise<unknown>) {
    turn(true);
    try {
      await outcome;
    } catch (error) {
      if (!wasTold(error)) throw error;
    } finally {
      turn(false);
    }
  }

  return function run(action: Action | undefined) {
    if (isBusy) return;
    const outcome = action?.();
    // A synchronous action needs neither a guard nor a re-render.
    if (takesTime(outcome)) return waitFor(outcome);
  };
}

/**
 * For buttons that show a busy state, or whose action can also be triggered in another way, for example with the
 * keyboard's Enter key. For all other buttons, `Touchable` is enough.
 */
export function useGuardedPress(onClick: Action | undefined, disabled = false) {
  const [busy, setBusy] = useState(false);
  const [run] = useState(() => createActionGuard(setBusy));

  function press() {
    Keyboard.dismiss();
    if (!disabled) return run(onClick);
  }
  return { busy, press };
}
