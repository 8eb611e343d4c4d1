import type { Table } from '../line';

/** Dictionaries of the insurance agency. */
export const common = {
  getDictByClassName: 'GET agency-business-api/api/v1/common/getDictByClassName/{className}',
} as const satisfies Table;
