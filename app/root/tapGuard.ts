/** What a finger meets is an element; those of phones have the same members as a browser's. */
type Tap = { time: number; x: number; y: number; met: Element };
type Seen = Tap & { text: string | null; around: number[] };

/** Milliseconds in which nobody can have seen what has come under the finger, and how far a second tap strays. */
const blink = 350;
const spot = 40;

/** Whether the tap meets what the one before met, or what stood beside it: keys are typed fast, and wheels turn. */
const isKnown = (met: Element, before: Element) =>
  met.contains(before) || Boolean(before.parentElement?.parentElement?.contains(met));

/** How many things stand beside it, and beside what it is part of, some steps up. */
const company = (met: Element, steps = 8): number[] =>
  met.parentElement && steps ? [met.parentElement.childElementCount, ...company(met.parentElement, steps - 1)] : [];

/** Whether it is still what it was: a removed row leaves its place, and often its very keys, to the next one. */
function isUnchanged({ met, text, around }: Seen) {
  const now = company(met);
  return met.textContent === text && around.every((count, step) => now[step] >= count);
}

/**
 * Finds the taps that nobody meant: the second half of a double tap, when the first has closed a box, opened a page or
 * taken a row away. All taps of a quick run are measured by the first one.
 */
export function tapGuard() {
  let before: Seen | undefined;

  return function isBlind({ time, x, y, met }: Tap) {
    const repeats = before && time - before.time < blink && Math.hypot(x - before.x, y - before.y) < spot;
    if (before && repeats && !(isKnown(met, before.met) && isUnchanged(before))) {
      before = { ...before, time, x, y };
      return true;
    }
    before = { time, x, y, met, text: met.textContent, around: company(met) };
    return false;
  };
}
