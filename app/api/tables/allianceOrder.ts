import type { ServiceTable } from '../endpoint';

import { shop } from './shop';

/** Orders of partner merchants, and the merchant that a user works for. */
export const allianceOrder = {
  getAllianceOrders: 'GET order-api/api/v1/order/alliance/getAllianceOrders',
  getCurrentAddress: shop.getCurrentAddress,
  chooseAlliance: 'GET order-api/api/v1/order/alliance/chooseAlliance',
  getAllianceList: 'GET user-app-api/api/v1/user/getMerchants',
  setAlliance: 'POST order-api/api/v1/order/alliance/chooseAlliance/{merchantId}',
  approveRefund: 'POST order-api/api/v1/order/alliance/approveRefund/{businessNo}',
  realApproveRefund: 'POST order-api/api/v1/order/alliance/realApproveRefund',
  rejectRefund: 'POST order-api/api/v1/order/alliance/rejectRefund',
} as const satisfies ServiceTable;
