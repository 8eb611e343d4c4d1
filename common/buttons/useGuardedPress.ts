import { useState } from 'react';
import { Keyboard } from 'react-native';

export type Action = () => unknown;

// The request layer has told the user of it already.
const wasTold = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

const takesTime = (outcome: unknown): outcome is Promise<unknown> =>
  typeof (outcome as { then?: unknown } | undefined | null)?.then === 'function';

/** Runs an action, and drops those that are asked for until it has ended. */
export function oneAtATime(onBusy?: (isBusy: boolean) => void) {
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
    // What is done at once leaves nothing to guard, nor to draw.
    if (takesTime(outcome)) return waitFor(outcome);
  };
}

/**
 * For a key that shows that it is busy, or whose action something else starts, too, such as the keyboard's enter key. All
 * others have what they need from `Touchable`.
 */
export function useGuardedPress(onClick: Action | undefined, disabled = false) {
  const [busy, setBusy] = useState(false);
  const [run] = useState(() => oneAtATime(setBusy));

  function press() {
    Keyboard.dismiss();
    if (!disabled) return run(onClick);
  }
  return { busy, press };
}
