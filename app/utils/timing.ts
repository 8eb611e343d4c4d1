type Timer = ReturnType<typeof setTimeout>;

/**
 * Merges calls in quick succession into one. By default, the last call runs after a pause of `wait` milliseconds. With
 * `leading`, the first call runs at once, and all others are ignored until there is such a pause.
 */
export function debounce<This, Args extends unknown[]>(
  run: (this: This, ...args: Args) => unknown,
  wait = 500,
  leading = false,
) {
  let timer: Timer | undefined;
  let isReady = true;
  return function (this: This, ...args: Args) {
    clearTimeout(timer);
    if (!leading) {
      timer = setTimeout(() => run.apply(this, args), wait);
      return;
    }
    timer = setTimeout(() => (isReady = true), wait);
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
export function debounce2(run?: () => unknown, wait = 500) {
  clearTimeout(sharedTimer);
  sharedTimer = setTimeout(() => run?.(), wait);
}

/**
 * The first call starts a period of `wait` milliseconds and runs when this period ends. All other calls in the period
 * are ignored.
 */
export function throttle<This, Args extends unknown[]>(run: (this: This, ...args: Args) => unknown, wait: number) {
  let isWaiting = false;
  return function (this: This, ...args: Args) {
    if (isWaiting) return;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      run.apply(this, args);
    }, wait);
  };
}

/**
 * Limits how often `run` is called. A call runs it at once if it has not run in the last `wait` milliseconds.
 * Otherwise, a timer runs it later.
 */
export function limitRate(run: () => unknown, wait: number) {
  let timer: Timer | undefined;
  let lastRunAt = 0;
  function start() {
    lastRunAt = Date.now();
    run();
  }
  return () => {
    clearTimeout(timer);
    // The phone's clock may be set back, so the difference can be negative.
    if (Math.abs(Date.now() - lastRunAt) < wait) timer = setTimeout(start, wait);
    // Don't use a timer here, because Android doesn't run timers while the app is in the background.
    else start();
  };
}
