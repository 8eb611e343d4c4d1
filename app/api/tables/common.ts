import type { ServiceTable } from '../endpoint';

/** The insurance agency's lookup tables. */
export const common = {
  getDictByClassName: 'GET agency-business-api/api/v1/common/getDictByClassName/{className}',
} as const satisfies ServiceTable;
