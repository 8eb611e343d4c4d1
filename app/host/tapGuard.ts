/** `target` is the element under the finger. On phones, elements have the same members as in a browser. */
type Tap = { x: number; y: number; target: Element };
type Seen = Tap & { time: number; text: string | null; isBlind: boolean };

/** Minimum time in milliseconds that a user needs to notice what has appeared under their finger. */
const blink = 350;
/**
 * How long users keep tapping the same spot before they see that it has changed, in milliseconds, and how far apart
 * their taps can be, in points.
 */
const beat = 700;
const spot = 40;

const changed = { front: -Infinity, layer: -Infinity, content: -Infinity };
/** Call this when content that the user was waiting for has arrived. */
export const reportNewContent = () => void (changed.content = Date.now());
/**
 * Call this when a page has been focused. Taps are then ignored, but only for a moment: a user who goes back several
 * pages keeps tapping the same spot.
 */
export const reportNewPage = () => void (changed.front = Date.now());
/**
 * Call this when something on top of the page, such as a sheet or a dialog, has opened or closed, or when a new page
 * covers the previous one.
 */
export const reportNewLayer = () => void (changed.front = changed.layer = Date.now());

const places = new WeakMap<object, number>();
/** Call this when a slot in a list shows a different record, or the same record with different buttons. */
export const reportNewRow = (place: object) => void places.set(place, Date.now());

/**
 * Returns a function that checks whether a tap has hit something that had only just appeared. Call the returned
 * function only for completed taps, not for swipes or scrolling.
 */
export function createTapGuard() {
  let before: Seen | undefined;

  return function isBlind({ x, y, target }: Tap) {
    const time = Date.now();
    const isJust = (moment: number, span = blink) => Math.abs(time - moment) < span;
    function isInNewPlace() {
      for (let node: Node | null = target; node; node = node.parentNode) if (isJust(places.get(node) ?? 0)) return true;
      return false;
    }
    /** Whether the user is still tapping the same spot and hasn't noticed yet that its content has changed. */
    function tapsOn(last: Seen) {
      const cameSince = (moment: number) => moment >= last.time && isJust(moment, beat);
      // There may be something else under the finger now: the next row, if the tapped row was removed, or a button
      // whose text has changed.
      const isOther = !last.target.isConnected || last.isBlind || last.target.textContent !== last.text;
      const isUnseen = cameSince(changed.layer) || (isOther && (isJust(last.time) || cameSince(changed.content)));
      return isUnseen && Math.hypot(x - last.x, y - last.y) < spot;
    }
    const isNew = isJust(changed.front) || isInNewPlace() || Boolean(before && tapsOn(before));
    before = { x, y, target, time, text: target.textContent, isBlind: isNew };
    return isNew;
  };
}
