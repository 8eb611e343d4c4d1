import type { AccountName } from '@/sandbox/accounts';

import samples from './routeSamples.json';

/**
 * The numbers of some sample records change every day, so their pages can't be opened by number. For these, `listRoute`
 * is the page that lists the records, and `textToTap` is the text to tap there.
 */
type RouteSample = { account: AccountName; params?: object; listRoute?: string; textToTap?: string };

/** How tests open each route: the account, and sample params. New entries are written by hand. */
const routeSamples = samples as Record<string, RouteSample>;
export const routeSampleOf = (name: string): RouteSample => routeSamples[name] ?? { account: 'enterprise' };
