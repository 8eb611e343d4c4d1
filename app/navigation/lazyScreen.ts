import { type ComponentType, lazy } from 'react';

import type { RouteName, ScreenProps } from './routes';

// Each screen knows its own params; the table only has to hold them all.
type Screen = ComponentType<ScreenProps<never>>;

/** Route name → screen, as every feature's `routes.ts` gives it to the root. */
export type ScreenTable = Partial<Record<RouteName, Screen>>;

/** A screen whose code is fetched when its route is opened for the first time. */
export function lazyScreen<Name extends string>(load: () => Promise<Record<Name, unknown>>, name: Name): Screen {
  return lazy(async () => ({ default: (await load())[name] as Screen }));
}
