/** What a finger meets, by what the element trees of browsers and phones have in common. */
export type Met = {
  parentElement: Met | null;
  textContent: string | null;
  contains(other: Met | null): boolean;
};

export type Tap = { time: number; x: number; y: number; met: Met };

/** Milliseconds in which nobody can have seen what has come under the finger, and how far a second tap strays. */
const blink = 350;
const spot = 40;

/** Whether the tap meets what the one before met, or what stood beside it: keys are typed fast, and wheels turn. */
const isKnown = (met: Met, before: Met) =>
  met.contains(before) || Boolean(before.parentElement?.parentElement?.contains(met));

/**
 * Finds the taps that nobody meant: the second half of a double tap, when the first has closed a box, opened a page or
 * taken a row away. All taps of a quick run are measured by the first one.
 */
export function tapGuard() {
  let before: (Tap & { text: string | null }) | undefined;

  return function isBlind({ time, x, y, met }: Tap) {
    const repeats = before && time - before.time < blink && Math.hypot(x - before.x, y - before.y) < spot;
    if (before && repeats && !(isKnown(met, before.met) && before.met.textContent === before.text)) {
      before = { ...before, time, x, y };
      return true;
    }
    before = { time, x, y, met, text: met.textContent };
    return false;
  };
}
