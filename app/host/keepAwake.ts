import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const tag = 'wait';
let lastStep = Promise.resolve();
/**
 * Runs the steps in order, and ignores errors: browsers may refuse a step, and Android can't run one while it reopens
 * the app's window.
 */
const runInOrder = (step: typeof activateKeepAwakeAsync) =>
  void (lastStep = lastStep.then(() => step(tag)).catch(() => {}));

/**
 * Number of callers that keep the phone awake. There can be several, because on Android each modal window renders its
 * own `LockLayer`.
 */
let callerCount = 0;

/**
 * Keeps the phone from locking itself, which would interrupt the requests in progress. Returns a function that lets it
 * lock itself again.
 */
export function keepAwake() {
  if (!callerCount++) {
    // If Android has closed and reopened the app's window, the package may wrongly assume that it already keeps the
    // phone awake. So deactivate it first.
    runInOrder(deactivateKeepAwake);
    runInOrder(activateKeepAwakeAsync);
  }
  return () => {
    if (!--callerCount) runInOrder(deactivateKeepAwake);
  };
}
