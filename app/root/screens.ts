import type { Screen, ScreenTable } from '@/app/navigation';

import { pending } from './pending';
import { ComingSoon } from './ComingSoon';

const features: ScreenTable[] = [];

/** Every route of the app, in one flat table. */
export const screens: Record<string, Screen> = Object.assign(
  Object.fromEntries(pending.map((name) => [name, ComingSoon])),
  ...features,
);
