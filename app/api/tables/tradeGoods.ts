import type { ServiceTable } from '../endpoint';

import { order } from './order';
import { truck } from './truck';

/** Products in the shop, and the orders and payments for them. */
export const tradeGoods = {
  featchGoodsDetail: 'GET shop-api/api/v1/pi/getGoodsById', // sic
  featchGoodsOrderConfirm: order.confirmOrder,
  featchGoodsSubmitOrder: order.submitOrder,
  featchOrderConfirmPay: 'POST pay-api/api/v1/pay/payOrder',
  featchSyncVerifiPay: 'GET pay-api/api/v1/confirm/confirmPay writes',
  featchCarDetailImg: truck.featchCarDetailImg,
  getCategory: 'GET shop-api/api/v1/pi/getCategory?gcCode={gcCode}',
  getGoodsAddress: 'GET shop-api/api/v1/pi/getGoodsAddress?goodsId={goodsId}',
  getGoodsSku: 'GET shop-api/api/v1/pi/getGoodsSku?goodsId={goodsId}&addressId={addressId}',
  getTradeGoodsCategory: 'GET goods-api/api/v1/tradeGoods/tradeGoodsCategory',
  getPageSpuByOneCategoryId: 'GET goods-api/api/v1/tradeGoods/pageSpuByOneCategoryId',
  getTradeGoodsSpuDetails: 'GET goods-api/api/v1/tradeGoods/spuDetails/{spuId}',
  getTradeGoodsSkuList: 'GET goods-api/api/v1/tradeGoods/skuList/{spuId}',
  getCustomerHotline: 'GET goods-api/api/v1/merchantGoods/inquiry/getCustomerHotline',
} as const satisfies ServiceTable;
