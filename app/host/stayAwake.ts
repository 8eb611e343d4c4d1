import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const tag = 'wait';
let last = Promise.resolve();
/** In their order. Browsers may refuse, as Android does while it opens the app's window anew. */
const next = (step: typeof activateKeepAwakeAsync) => void (last = last.then(() => step(tag)).catch(() => {}));

/**
 * From now on the phone does not lock itself, which would break off whatever is on its way; gives what ends that. For one
 * place at a time.
 */
export function stayAwake() {
  next(activateKeepAwakeAsync);
  return () => next(deactivateKeepAwake);
}
