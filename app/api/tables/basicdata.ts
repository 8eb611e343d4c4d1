import type { ServiceTable } from '../line';

/** Server configuration values, by code. */
export const basicdata = {
  getKeysByCode: 'GET basicdata-api/sysconfig/getKeysByCode',
} as const satisfies ServiceTable;
