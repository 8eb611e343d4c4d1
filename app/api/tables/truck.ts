import type { ServiceTable } from '../endpoint';

import { order } from './order';

/** The truck mall and its shops. */
export const truck = {
  getGoodsBrand: 'GET shop-api/api/v1/goodsBrandApp/getGoodsBrand',
  getGoodsCar: 'GET shop-api/api/v1/pi/getGoodsCar',
  featchCarDetailImg: 'GET shop-api/api/v1/subgraphApp/getGoodsSubgraph', // sic
  getParameter: 'GET shop-api/api/v1/goodsInfoParameterApp/getParameter',
  getGoodsCarInfo: 'GET shop-api/api/v1/pi/getGoodsCarInfo',
  confirmOrder: order.confirmOrder,
  submitOrder: order.submitOrder,
  getShopInfoDetail: 'GET market-app-api/api/v1/shopInfo/getShopInfoDetail/{shopId}',
  getImageByShopId: 'GET market-app-api//api/v1/shopInfo/getImageByShopId/{shopId}',
} as const satisfies ServiceTable;
