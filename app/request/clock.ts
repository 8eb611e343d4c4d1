/** How many milliseconds the platform's clock is ahead of the phone's. */
let clockOffsetMs = 0;

/** Reads the `Date` header of a reply, which a browser may hide. */
export function syncClock(date: unknown) {
  const serverTime = Date.parse(String(date));
  if (serverTime) clockOffsetMs = serverTime - Date.now();
}

/**
 * The current time by the platform's clock, because the phone's clock may be wrong. Until the first reply has arrived,
 * this is the phone's time.
 */
export const getPlatformTime = () => Date.now() + clockOffsetMs;
