/*
 * Builds the typed service methods for the `custLegal` endpoint table.
 */
import { createServiceMethods } from '@/app/api';
import { custLegal } from '@/app/api/tables/custLegal';

export const custLegalApi = createServiceMethods<typeof custLegal, 'custLegalApi'>(custLegal);
