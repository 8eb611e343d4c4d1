/** What a finger meets is an element; those of phones have the same members as a browser's. */
type Tap = { x: number; y: number; met: Element };
type Seen = Tap & { time: number; text: string | null; isBlind: boolean };

/** Milliseconds in which nobody can have seen what has come under the finger. */
const blink = 350;
/** How long somebody waits who taps on at a spinner, and how far he strays. */
const beat = 1000;
const spot = 40;

const changed = { front: -Infinity, content: -Infinity };
/** A page, sheet, box or lock has come or gone: all that lies under the fingers is new. */
export const frontChanged = () => void (changed.front = Date.now());
/** In the place of a spinner is what was loaded. */
export const contentCame = () => void (changed.content = Date.now());

/**
 * Finds the taps that nobody meant: what they meet has only just come there. Swipes and strokes are none, so it is asked
 * when a finger has left.
 */
export function tapGuard() {
  let before: Seen | undefined;

  return function isBlind({ x, y, met }: Tap) {
    const time = Date.now();
    const isJust = (moment: number) => Math.abs(time - moment) < blink;
    const isThere = before && Math.hypot(x - before.x, y - before.y) < spot;
    const isGone = before && !before.met.isConnected;
    // A removed row leaves its place to the next one, and a key may say something else by now.
    const isOther = isGone || before?.isBlind || before?.met.textContent !== before?.text;
    const isNew =
      isJust(changed.front) ||
      Boolean(before && isThere && isJust(before.time) && isOther) ||
      Boolean(before && isThere && isGone && time - before.time < beat && isJust(changed.content));
    before = { x, y, met, time, text: met.textContent, isBlind: isNew };
    return isNew;
  };
}
