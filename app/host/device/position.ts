import type { Point } from '../datum';

export type PositionNeed = {
  /** How many milliseconds old a position may be that the phone only remembers. */
  maxAge: number;
  /** Whether a kilometre more or less does not matter, but time does. */
  isQuick?: boolean;
};

/** Where the phone is; nothing when that cannot be found out. */
export async function readPosition({ maxAge, isQuick }: PositionNeed): Promise<Point | undefined> {
  const location = await import('expo-location');
  const { Balanced, Low } = location.Accuracy;
  try {
    return (await location.getCurrentPositionAsync({ accuracy: isQuick ? Low : Balanced })).coords;
  } catch {
    return (await location.getLastKnownPositionAsync({ maxAge }))?.coords;
  }
}
