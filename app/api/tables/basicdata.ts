import type { Table } from '../line';

/** Values of the server's configuration, by code. */
export const basicdata = {
  getKeysByCode: 'GET basicdata-api/sysconfig/getKeysByCode',
} as const satisfies Table;
