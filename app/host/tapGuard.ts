/** What a finger meets is an element; those of phones have the same members as a browser's. */
type Tap = { x: number; y: number; met: Element };
type Seen = Tap & { time: number; text: string | null; isBlind: boolean };

/** Milliseconds in which nobody can have seen what has come under the finger. */
const blink = 350;
/** How long somebody taps on at a spot before he sees that it shows something else, and how far he strays. */
const beat = 700;
const spot = 40;

const changed = { front: -Infinity, layer: -Infinity, content: -Infinity };
/** What somebody has waited for is there. */
export const contentCame = () => void (changed.content = Date.now());
/** Another page is in front: all that lies under the fingers is new. Who goes back some pages taps on at one spot. */
export const pageCame = () => void (changed.front = Date.now());
/** A sheet, box or lock has come or gone, or a page lies above the former one. */
export const frontChanged = () => void (changed.front = changed.layer = Date.now());

const places = new WeakMap<object, number>();
/** At this place of a list stands another record, or the same one with other keys. */
export const placeChanged = (place: object) => void places.set(place, Date.now());

/**
 * Finds the taps that nobody meant: what they meet has only just come there. Swipes and strokes are none, so it is asked
 * when a finger has left.
 */
export function tapGuard() {
  let before: Seen | undefined;

  return function isBlind({ x, y, met }: Tap) {
    const time = Date.now();
    const isJust = (moment: number, span = blink) => Math.abs(time - moment) < span;
    function isInNewPlace() {
      for (let node: Node | null = met; node; node = node.parentNode) if (isJust(places.get(node) ?? 0)) return true;
      return false;
    }
    /** He taps on at one spot, and has not seen yet that it shows something else. */
    function tapsOn(last: Seen) {
      const cameSince = (moment: number) => moment >= last.time && isJust(moment, beat);
      // A removed row leaves its place to the next one, and a key may say something else by now.
      const isOther = !last.met.isConnected || last.isBlind || last.met.textContent !== last.text;
      const isUnseen = cameSince(changed.layer) || (isOther && (isJust(last.time) || cameSince(changed.content)));
      return isUnseen && Math.hypot(x - last.x, y - last.y) < spot;
    }
    const isNew = isJust(changed.front) || isInNewPlace() || Boolean(before && tapsOn(before));
    before = { x, y, met, time, text: met.textContent, isBlind: isNew };
    return isNew;
  };
}
