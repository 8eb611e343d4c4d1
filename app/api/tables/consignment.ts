import type { ServiceTable } from '../endpoint';

/** Used trucks that are sold on consignment, and their valuation. */
export const consignment = {
  getDictByClassName: 'GET consignment-app-api/api/v1/dict/getDictByClassName/{className}',
  brandModelTree: 'GET consignment-app-api/api/v1/carConsignment/brandModelTree',
  pageConsignment: 'GET consignment-app-api/api/v1/carConsignment/pageConsignment',
  putConsignment: 'POST consignment-app-api/api/v1/carConsignment/putConsignment',
  outConsignment: 'POST consignment-app-api/api/v1/carConsignment/outConsignment',
  getConsignmentDetails: 'GET consignment-app-api/api/v1/carConsignment/getConsignment/{id}',
  evaluation: 'POST consignment-app-api/api/v1/carConsignment/evaluation',
  getConsignmentEnt: 'GET consignment-app-api/api/v1/carConsignment/getConsignmentEnt',
} as const satisfies ServiceTable;
