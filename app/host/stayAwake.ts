import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const tag = 'wait';
let last = Promise.resolve();
/** In their order. Browsers may refuse, as Android does while it opens the app's window anew. */
const next = (step: typeof activateKeepAwakeAsync) => void (last = last.then(() => step(tag)).catch(() => {}));

/** How many places wait: on Android each window draws the lock by itself. */
let places = 0;

/** From now on the phone does not lock itself, which would break off whatever is on its way; gives what ends that. */
export function stayAwake() {
  if (!places++) {
    // Android cannot end it once the window has gone, and would take the next one for awake already.
    next(deactivateKeepAwake);
    next(activateKeepAwakeAsync);
  }
  return () => {
    if (!--places) next(deactivateKeepAwake);
  };
}
