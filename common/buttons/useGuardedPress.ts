import { useState } from 'react';
import { Keyboard } from 'react-native';

export type Action = () => unknown;

// Whether a request failed. The request layer decides whether the user sees an error message.
const isRequestError = (error: unknown) => Boolean((error as { isAxiosError?: boolean } | undefined)?.isAxiosError);

const isPromise = (result: unknown): result is Promise<unknown> =>
  typeof (result as { then?: unknown } | undefined | null)?.then === 'function';

/** Returns a function that runs an action and ignores further calls until the action has finished. */
export function createActionGuard(onBusyChange?: (isBusy: boolean) => void) {
  let isBusy = false;
  function setIsBusy(value: boolean) {
    isBusy = value;
    onBusyChange?.(value);
  }

  async function waitForResult(result: Promise<unknown>) {
    setIsBusy(true);
    try {
      await result;
    } catch (error) {
      if (!isRequestError(error)) throw error;
    } finally {
      setIsBusy(false);
    }
  }

  return function runUnlessBusy(action: Action | undefined) {
    if (isBusy) return;
    const result = action?.();
    // A synchronous action needs neither a guard nor a re-render.
    if (isPromise(result)) return waitForResult(result);
  };
}

/**
 * For buttons that show a busy state, or whose action can also be triggered in another way, for example with the
 * keyboard's Enter key. For all other buttons, `Touchable` is enough.
 */
export function useGuardedPress(onClick: Action | undefined, disabled = false) {
  const [busy, setBusy] = useState(false);
  const [runUnlessBusy] = useState(() => createActionGuard(setBusy));

  function press() {
    Keyboard.dismiss();
    if (!disabled) return runUnlessBusy(onClick);
  }
  return { busy, press };
}
