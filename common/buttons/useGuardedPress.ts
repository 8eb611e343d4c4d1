import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { hold } from '@/app/navigation';

export type Action = () => unknown;

// The request layer has told the user of it already.
const wasTold = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

const takesTime = (outcome: unknown): outcome is Promise<unknown> =>
  typeof (outcome as { then?: unknown } | undefined | null)?.then === 'function';

/**
 * Runs a button's action once, however often it is tapped while the action runs, and holds its page until then. With
 * `isFree` the page can be left at any time: nothing depends on the action, or the page sees to it itself.
 */
export function useGuardedPress(onClick: Action | undefined, disabled = false, { isFree = false } = {}) {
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
    if (takesTime(outcome)) return waitFor(isFree ? outcome : hold(outcome));
  }
  return { busy, press };
}
