import { methodsOf } from '@/app/api';
import { lendivaDriverTable, lendivaTable } from '@/app/api/tables/lendiva';

export { amountOf, sumText } from './amount';
export { dayOf } from './dayOf';

export const lendivaApi = methodsOf(lendivaTable);
export const lendivaDriverApi = methodsOf(lendivaDriverTable);

/** An entry of one of the loan service's dictionaries. */
export type Entry = { code: string; name: string };
