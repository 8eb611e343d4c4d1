import type { AccountName } from '@/sandbox/accounts';

import moves from './moves.json';

/**
 * The numbers of some sample records change every day, so their pages can't be opened by number. For these, `on` is the
 * page that lists the records, and `tap` is the text to tap there.
 */
type Move = { as: AccountName; params?: object; on?: string; tap?: string };

/** How tests open each route: the account, and sample params. New entries are written by hand. */
const known = moves as Record<string, Move>;
export const moveTo = (name: string): Move => known[name] ?? { as: 'enterprise' };
