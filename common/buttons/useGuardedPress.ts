import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

export type Action = () => unknown;

// The request layer has told the user of it already.
const wasTold = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

/** Runs a button's action once, however often it is tapped while the action runs. */
export function useGuardedPress(onClick: Action | undefined, disabled = false) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  async function press() {
    Keyboard.dismiss();
    if (disabled || running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await onClick?.();
    } catch (error) {
      if (!wasTold(error)) throw error;
    } finally {
      running.current = false;
      setBusy(false);
    }
  }
  return { busy, press };
}
