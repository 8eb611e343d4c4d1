import { type ComponentType, createElement, lazy } from 'react';

import { hotUpdate } from '@/app/host';

import type { RouteName, ScreenProps } from './routes';

// Each screen knows its own params; the table only has to hold them all.
type AnyScreen = ComponentType<ScreenProps<never>>;
export type Screen = AnyScreen & {
  /** Drawn as a header by the navigator, for screens without one of their own. */
  title?: string;
};

/** Route name → screen, as every feature's `routes.ts` gives it to the root. */
export type ScreenTable = Partial<Record<RouteName, Screen>>;

const failed = new Set<() => void>();

/** Lets screens whose code did not arrive ask for it again. */
export function retryScreens() {
  failed.forEach((renew) => renew());
  failed.clear();
}

/** A screen whose code is fetched when its route is opened for the first time. */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, unknown>>,
  name: Name,
  title?: string,
): Screen {
  const fetchScreen = (isRetry: boolean) =>
    lazy(async () => {
      try {
        return { default: (await load())[name] as AnyScreen };
      } catch (error) {
        // A rejected import would stay rejected for the whole run.
        failed.add(() => (current = fetchScreen(true)));
        if (isRetry) void hotUpdate.renewPage();
        throw error;
      }
    });
  let current = fetchScreen(false);
  return Object.assign((props: ScreenProps<never>) => createElement(current, props), { title });
}
