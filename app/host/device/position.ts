import type { Point } from '../datum';

import { mayLocate } from './mayLocate';

/** Where the phone is; nothing when that is refused or cannot be found out. */
export async function readPosition(): Promise<Point | undefined> {
  if (!(await mayLocate())) return undefined;
  const location = await import('expo-location');
  try {
    return (await location.getCurrentPositionAsync({ accuracy: location.Accuracy.Balanced })).coords;
  } catch {
    // Indoors a phone may only remember where it was some minutes ago, which is near enough for an address.
    return (await location.getLastKnownPositionAsync({ maxAge: 600_000 }))?.coords;
  }
}
