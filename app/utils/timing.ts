type Timer = ReturnType<typeof setTimeout>;

/**
 * Calms down a burst of calls: the last one runs when it is over, or with `leading` the first one at once and none until
 * it is over.
 */
export function debounce<This, Args extends unknown[]>(
  run: (this: This, ...args: Args) => unknown,
  wait = 500,
  leading = false,
) {
  let timer: Timer | undefined;
  let ready = true;
  return function (this: This, ...args: Args) {
    clearTimeout(timer);
    if (!leading) {
      timer = setTimeout(() => run.apply(this, args), wait);
      return;
    }
    timer = setTimeout(() => (ready = true), wait);
    if (!ready) return;
    ready = false;
    run.apply(this, args);
  };
}

let common: Timer | undefined;

/** Runs a function after a pause, unless anybody in the app asks for another one here before that. */
export function debounce2(run?: () => unknown, wait = 500) {
  clearTimeout(common);
  common = setTimeout(() => run?.(), wait);
}

/** Lets the first call of each period through, at the period's end. */
export function throttle<This, Args extends unknown[]>(run: (this: This, ...args: Args) => unknown, wait: number) {
  let waiting = false;
  return function (this: This, ...args: Args) {
    if (waiting) return;
    waiting = true;
    setTimeout(() => {
      waiting = false;
      run.apply(this, args);
    }, wait);
  };
}

/**
 * Runs at once, and once more after calls that follow within the wait. It goes by the clock, for no timer of an Android app
 * runs in the background.
 */
export function atIntervals(run: () => unknown, wait: number) {
  let timer: Timer | undefined;
  let ranAt = 0;
  function start() {
    ranAt = Date.now();
    run();
  }
  return () => {
    clearTimeout(timer);
    // The clock may be set back.
    if (Math.abs(Date.now() - ranAt) < wait) timer = setTimeout(start, wait);
    else start();
  };
}
