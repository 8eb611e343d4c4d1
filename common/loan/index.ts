import { methodsOf } from '@/app/api';

import { lendivaDriverTable, lendivaTable } from './tables';

export { amountOf, sumText } from './amount';
export { dayOf } from './dayOf';
export { lendivaDriverTable, lendivaTable } from './tables';

export const lendivaApi = methodsOf(lendivaTable);
export const lendivaDriverApi = methodsOf(lendivaDriverTable);

/** An entry of one of the loan service's dictionaries. */
export type Entry = { code: string; name: string };

/** The path of a line, for a list that is bound to it. */
export const pathOf = (line: string) => line.slice(line.indexOf(' ') + 1);
