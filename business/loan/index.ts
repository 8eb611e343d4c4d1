/*
 * Creates the two loan service clients from their tables and gathers the amount and date helpers
 * for import from one place.
 */
import { createServiceMethods } from '@/app/api';
import { lendivaDriverTable, lendivaTable } from '@/app/api/tables/lendiva';

export { formatSum, toAvailableCredit } from './amount';
export { formatDay, formatMonth } from './dates';

/**
 * The string type argument equals the key prefix in `Services`, as in 'lendivaApi.payUseEnum'.
 */
export const lendivaApi = createServiceMethods<typeof lendivaTable, 'lendivaApi'>(lendivaTable);
export const lendivaDriverApi = createServiceMethods<typeof lendivaDriverTable, 'lendivaDriverApi'>(lendivaDriverTable);

/** An entry of one of the loan service's dictionaries. */
export type DictionaryEntry = { code: string; name: string };
