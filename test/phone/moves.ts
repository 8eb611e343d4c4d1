import type { AccountName } from '@/sandbox/accounts';

import moves from './moves.json';

/**
 * If a record's number changes every day, its page can't be opened by number. Instead, a tap on the text `tap` on the
 * page `on` opens it.
 */
type Move = { as: AccountName; params?: object; on?: string; tap?: string };

/** How tests open each route: the account, and sample params. New entries are written by hand. */
const known = moves as Record<string, Move>;
export const moveTo = (name: string): Move => known[name] ?? { as: 'enterprise' };
