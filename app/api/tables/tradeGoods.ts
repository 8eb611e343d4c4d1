import type { Table } from '../line';

/** Goods of the shops, their orders and payments. */
export const tradeGoods = {
  featchGoodsDetail: 'GET shop-api/api/v1/pi/getGoodsById', // sic
  featchGoodsOrderConfirm: 'POST order-api/api/v1/order/confirmOrder',
  featchGoodsSubmitOrder: 'POST order-api/api/v1/order/submitOrder',
  featchOrderConfirmPay: 'POST pay-api/api/v1/pay/payOrder',
  featchSyncVerifiPay: 'GET pay-api/api/v1/confirm/confirmPay',
  featchCarDetailImg: 'GET shop-api/api/v1/subgraphApp/getGoodsSubgraph',
  getCategory: 'GET shop-api/api/v1/pi/getCategory?gcCode={gcCode}',
  getGoodsAddress: 'GET shop-api/api/v1/pi/getGoodsAddress?goodsId={goodsId}',
  getGoodsSku: 'GET shop-api/api/v1/pi/getGoodsSku?goodsId={goodsId}&addressId={addressId}',
  getTradeGoodsCategory: 'GET goods-api/api/v1/tradeGoods/tradeGoodsCategory',
  getPageSpuByOneCategoryId: 'GET goods-api/api/v1/tradeGoods/pageSpuByOneCategoryId',
  getTradeGoodsSpuDetails: 'GET goods-api/api/v1/tradeGoods/spuDetails/{spuId}',
  getTradeGoodsSkuList: 'GET goods-api/api/v1/tradeGoods/skuList/{spuId}',
  getCustomerHotline: 'GET goods-api/api/v1/merchantGoods/inquiry/getCustomerHotline',
} as const satisfies Table;
