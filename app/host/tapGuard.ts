/** `target` is the element under the finger. On phones, elements have the same members as in a browser. */
type Tap = { x: number; y: number; target: Element };
type PreviousTap = Tap & { time: number; text: string | null; wasEarly: boolean };

/** Minimum time in milliseconds that a user needs to notice what has appeared under their finger. */
const noticeTimeMs = 350;
/**
 * How long users keep tapping the same spot before they see that it has changed, in milliseconds, and how far apart
 * their taps can be, in points.
 */
const repeatTimeMs = 700;
const maxTapDistance = 40;

const lastChangeTimes = { screen: -Infinity, layer: -Infinity, content: -Infinity };
/** Call this when content that the user was waiting for has arrived. */
export const guardTapsAfterNewContent = () => void (lastChangeTimes.content = Date.now());
/**
 * Call this when a page has been focused. Taps are then ignored, but only for a moment: a user who goes back several
 * pages keeps tapping the same spot.
 */
export const guardTapsAfterPageFocus = () => void (lastChangeTimes.screen = Date.now());
/**
 * Call this when something on top of the page, such as a sheet or a dialog, has opened or closed, or when a new page
 * covers the previous one.
 */
export const guardTapsAfterLayerChange = () => void (lastChangeTimes.screen = lastChangeTimes.layer = Date.now());

const rowChangeTimes = new WeakMap<object, number>();
/** Call this when a slot in a list shows a different record, or the same record with different buttons. */
export const guardTapsOnNewRow = (rowView: object) => void rowChangeTimes.set(rowView, Date.now());

/**
 * Returns a function that checks whether a tap has hit something that had only just appeared. Call the returned
 * function only for completed taps, not for swipes or scrolling.
 */
export function createTapGuard() {
  let previousTap: PreviousTap | undefined;

  return function checkEarlyTap({ x, y, target }: Tap) {
    const time = Date.now();
    const isRecent = (changeTime: number, maxAgeMs = noticeTimeMs) => Math.abs(time - changeTime) < maxAgeMs;
    function isInNewRow() {
      for (let node: Node | null = target; node; node = node.parentNode)
        if (isRecent(rowChangeTimes.get(node) ?? 0)) return true;
      return false;
    }
    /** Whether the user is still tapping the same spot and hasn't noticed yet that its content has changed. */
    function hasMissedChangeSince(lastTap: PreviousTap) {
      const isAfterLastTap = (changeTime: number) => changeTime >= lastTap.time && isRecent(changeTime, repeatTimeMs);
      // There may be something else under the finger now: the next row, if the tapped row was removed, or a button
      // whose text has changed.
      const hasLastTargetChanged =
        !lastTap.target.isConnected || lastTap.wasEarly || lastTap.target.textContent !== lastTap.text;
      const isUnnoticed =
        isAfterLastTap(lastChangeTimes.layer) ||
        (hasLastTargetChanged && (isRecent(lastTap.time) || isAfterLastTap(lastChangeTimes.content)));
      return isUnnoticed && Math.hypot(x - lastTap.x, y - lastTap.y) < maxTapDistance;
    }
    const isEarly =
      isRecent(lastChangeTimes.screen) || isInNewRow() || Boolean(previousTap && hasMissedChangeSince(previousTap));
    previousTap = { x, y, target, time, text: target.textContent, wasEarly: isEarly };
    return isEarly;
  };
}
