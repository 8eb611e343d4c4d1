import type { AccountName } from '@/sandbox/accounts';

import moves from './moves.json';

/** A record whose number holds the day is tapped `on` the page before. */
type Move = { as: AccountName; params?: object; on?: string; tap?: string };

/** As whom a route is opened, and with what: taken from the journeys, where a page before it says so. */
const known = moves as Record<string, Move>;
export const moveTo = (name: string): Move => known[name] ?? { as: 'enterprise' };
