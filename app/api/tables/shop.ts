import type { ServiceTable } from '../endpoint';

/** Products in the shop, and the pick-up points of a merchant. */
export const shop = {
  shopList: 'GET shop-api/api/v1/pi/getGoodsInfoAppVo',
  shopOilList: 'POST shop-api/api/v1/pi/getOilGoodsInfoAppVo reads',
  shopUnionRechargeList: 'GET shop-api/api/v1/pi/getUnicomGoodsInfoAppVo',
  shopUnionRechargeLimt: 'GET order-api/api/v1/order/getMyLiantongRechargeQuota', // sic
  getCurrentAddress: 'POST shop-api/api/v1/goods/storeHourse/page reads', // sic
} as const satisfies ServiceTable;
