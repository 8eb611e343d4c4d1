import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

export type Action = () => unknown;

// The request layer has told the user of it already.
const wasTold = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

const takesTime = (outcome: unknown): outcome is Promise<unknown> =>
  typeof (outcome as { then?: unknown } | undefined | null)?.then === 'function';

/** Runs a button's action once, however often it is tapped while the action runs. */
export function useGuardedPress(onClick: Action | undefined, disabled = false) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  async function waitFor(action: Promise<unknown>) {
    running.current = true;
    setBusy(true);
    try {
      await action;
    } catch (error) {
      if (!wasTold(error)) throw error;
    } finally {
      running.current = false;
      setBusy(false);
    }
  }

  function press() {
    Keyboard.dismiss();
    if (disabled || running.current) return;
    const outcome = onClick?.();
    // What is done at once leaves nothing to guard, nor to draw.
    if (takesTime(outcome)) return waitFor(outcome);
  }
  return { busy, press };
}
