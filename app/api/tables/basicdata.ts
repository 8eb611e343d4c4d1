import type { ServiceTable } from '../endpoint';

/** Server configuration values, by code. */
export const basicdata = {
  getKeysByCode: 'GET basicdata-api/sysconfig/getKeysByCode',
} as const satisfies ServiceTable;
