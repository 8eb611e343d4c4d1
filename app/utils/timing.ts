type Timer = ReturnType<typeof setTimeout>;

/**
 * Merges calls in quick succession into one. By default, the last call runs after a pause of `waitMs` milliseconds.
 * With `leading`, the first call runs at once, and all others are ignored until there is such a pause.
 */
export function debounce<This, Args extends unknown[]>(
  run: (this: This, ...args: Args) => unknown,
  waitMs = 500,
  leading = false,
) {
  let timer: Timer | undefined;
  let isReady = true;
  return function (this: This, ...args: Args) {
    clearTimeout(timer);
    if (!leading) {
      timer = setTimeout(() => run.apply(this, args), waitMs);
      return;
    }
    timer = setTimeout(() => (isReady = true), waitMs);
    if (!isReady) return;
    isReady = false;
    run.apply(this, args);
  };
}

let sharedTimer: Timer | undefined;

/**
 * Runs a function after a pause. The whole app shares one timer, so a call to `debounce2` cancels a function that is
 * still waiting.
 */
export function debounce2(run?: () => unknown, waitMs = 500) {
  clearTimeout(sharedTimer);
  sharedTimer = setTimeout(() => run?.(), waitMs);
}

/**
 * The first call starts a period of `waitMs` milliseconds and runs when this period ends. All other calls in the period
 * are ignored.
 */
export function throttle<This, Args extends unknown[]>(run: (this: This, ...args: Args) => unknown, waitMs: number) {
  let isWaiting = false;
  return function (this: This, ...args: Args) {
    if (isWaiting) return;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      run.apply(this, args);
    }, waitMs);
  };
}

/**
 * Limits how often `run` is called. A call runs it at once if it has not run in the last `waitMs` milliseconds.
 * Otherwise, a timer runs it later.
 */
export function limitRate(run: () => unknown, waitMs: number) {
  let timer: Timer | undefined;
  let lastRunAt = 0;
  function start() {
    lastRunAt = Date.now();
    run();
  }
  return () => {
    clearTimeout(timer);
    // The phone's clock may be set back, so the difference can be negative.
    if (Math.abs(Date.now() - lastRunAt) < waitMs) timer = setTimeout(start, waitMs);
    // Don't use a timer here, because Android doesn't run timers while the app is in the background.
    else start();
  };
}
