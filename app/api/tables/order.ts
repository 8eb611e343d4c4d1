/*
 * Maps call names to one-line endpoint descriptions: an HTTP method, a path that starts with the
 * service's name, and sometimes a last word. In this table `writes` only follows GET and `reads`
 * only follows POST, so each marks a call whose method suggests the opposite; `quiet` is on the
 * two SMS code calls. `as const satisfies ServiceTable` checks the entries but keeps each string's
 * literal type. The tables `truck` and `tradeGoods` copy `confirmOrder` and `submitOrder` from
 * here, so a change to either string also changes their calls.
 */
import type { ServiceTable } from '../endpoint';

/**
 * Shared by `confirmOrder` and `confirmOrderTel`, which must stay the same endpoint. It stands
 * outside the table because an object literal can't refer to its own properties while it is being
 * built. As a `const`, it keeps its literal type, which a `let` would widen to `string`.
 */
const confirmOrder = 'POST order-api/api/v1/order/confirmOrder reads';

/** Shop orders and refunds, and merchants' orders with vouchers and pick-up codes. */
export const order = {
  orderPage: 'GET order-api/api/v1/order/getMyOilCardOrderList',
  orderInfo: 'GET order-api/api/v1/order/totalMyOilCardOrder',
  cancelOrder: 'GET order-api/api/v1/order/closeOilCardOrder writes',
  confirmOrder,
  submitOrder: 'POST order-api/api/v1/order/submitOrder',
  orderDetail: 'GET order-api/api/v1/order/getMyOilCardOrderDetails',
  getMyMallOrderList: 'GET order-api/api/v1/order/getMyMallOrderList',
  closeOrderApp: 'GET order-api/api/v1/order/closeOrderApp writes',
  confirmOrderApp: 'GET order-api/api/v1/order/confirmOrderApp writes',
  getMyRefundOrderDetail: 'GET order-api/api/v1/order/getMyRefundOrderDetail',
  getMyMallOrderDetails: 'GET order-api/api/v1/order/getMyMallOrderDetails',
  getMyUnionOrderList: 'GET order-api/api/v1/order/getMyLiantongOrderList',
  confirmOrderTel: confirmOrder,
  getMyUnionOrderDetails: 'GET order-api/api/v1/order/getMyLiantongOrderDetails',
  checkLiantongAmount: 'GET order-api/api/v1/order/checkLiantongAmount',
  payDetailB2b: 'POST merchant-order-api/api/v1/merchant/order/app/payDetail',
  confirmOrderDetailB2b: 'GET merchant-order-api/api/v1/merchant/order/app/confirmOrderDetail',
  getPayDetailB2b: 'GET merchant-order-api/api/v1/merchant/order/app/getPayDetail/{orderNo}',
  getOrderDetailB2b: 'GET merchant-order-api/api/v1/merchant/order/app/orderDetail/{orderNo}',
  getSmsCodeB2b: 'GET merchant-order-api/api/v1/merchant/order/app/getSmsCode/{orderNo} quiet',
  getRecSmsCode: 'GET merchant-order-api/api/v1/merchant/order/app/getRecSmsCode/{orderNo} quiet',
  confirmReceiptB2b: 'GET merchant-order-api/api/v1/merchant/order/app/confirmReceipt writes',
  submitPayOrderB2b: 'POST merchant-order-api/api/v1/merchant/order/pay/payOrder',
  cancelOrderB2b: 'POST merchant-order-api/api/v1/merchant/order/app/cancelOrder',
  refundReasons: 'GET order-api/api/v1/order/refund/refundReasons/{id}',
  applyRefund: 'POST order-api/api/v1/order/refund/applyRefund',
  updateRefund: 'POST order-api/api/v1/order/refund/updateRefund',
  refundDetail: 'GET order-api/api/v1/order/refund/refundDetail/{id}',
  cancelRefund: 'POST order-api/api/v1/order/refund/cancelRefund/{id}',
  setAddress: 'POST order-api/api/v1/order/refund/setAddress/{id}/{addressId}',
  checkIfLiantongMobile: 'GET order-api/api/v1/order/checkIfLiantongMobile',
  submitOfflinePay: 'GET merchant-order-api/api/v1/merchant/order/app/submitOfflinePay writes',
  paymentVoucher: 'POST merchant-order-api/api/v1/merchant/order/app/upload/paymentVoucher',
  delPaymentVoucher: 'POST merchant-order-api/api/v1/merchant/order/app/del/paymentVoucher/{id}',
  featchSyncVerifiPayB2b: 'GET merchant-order-api/api/v1/merchant/order/pay/confimOrder writes', // sic
} as const satisfies ServiceTable;
