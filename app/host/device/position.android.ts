import { requireOptionalNativeModule } from 'expo';

import type { Point } from '../datum';

import { mayLocate } from './mayLocate';

/** Our own code, in modules/position. */
type SystemPosition = { locate(source: 'gps' | 'network', patience: number): Promise<Point | null> };

const patience = 9_000;
const advantage = 5_000;

/** Where the phone is, as the system itself knows; nothing when that is refused or cannot be found out. */
export async function readPosition(): Promise<Point | undefined> {
  const system = requireOptionalNativeModule<SystemPosition>('SystemPosition');
  if (!system || !(await mayLocate())) return undefined;
  const { getForegroundPermissionsAsync } = await import('expo-location');
  // Who lets the app know only the quarter gives it no more by satellites.
  const isRough = (await getForegroundPermissionsAsync()).android?.accuracy === 'coarse';
  const exact = system.locate('gps', patience);
  // Radio cells and wireless networks answer at once and indoors, but only know the quarter: satellites get a chance.
  const rough = system.locate('network', patience).then(async (place) => {
    if (place && !isRough) await Promise.race([exact, new Promise((resolve) => setTimeout(resolve, advantage))]);
    return place;
  });
  const found = await Promise.race([exact.then((place) => place ?? rough), rough.then((place) => place ?? exact)]);
  return found ?? undefined;
}
