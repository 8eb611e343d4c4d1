/** Milliseconds by which the platform's clock is ahead of the phone's. */
let lead = 0;

/** Reads the `Date` that servers give with a reply; a browser may hide it. */
export function readClock(date: unknown) {
  const told = Date.parse(String(date));
  if (told) lead = told - Date.now();
}

/** The time by the platform's clock, as far as that is known: a phone's may be wrong. */
export const platformTime = () => Date.now() + lead;
