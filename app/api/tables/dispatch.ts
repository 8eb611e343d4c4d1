import type { ServiceTable } from '../endpoint';

import { salesman } from './salesman';

/** Orders that a dispatcher sends vehicles for, and the waybills of these vehicles. */
export const dispatch = {
  getContactOrderDetail: salesman.getContractOrderDetail,
  updateContactOrder: salesman.updateOrder,
  immediateSendCar: 'POST supply-app-api/api/v1/legal/waybill/pageRecommendList reads',
  getMountCarList: 'GET supply-app-api/api/v1/legal/waybill/listTrailerCar',
  checkTransportOrder: 'POST supply-app-api/api/v1/legal/waybill/check reads',
  createTransportOrder: 'POST supply-app-api/api/v1/legal/waybill/create',
  getWaybillDetail: 'GET supply-app-api/api/v1/legal/waybill/getTransportDetaill',
  getWaybillDetailAll: 'GET supply-app-api/api/v1/legal/waybill/getTransportDetaillAll',
  getCallBackOrder: 'GET supply-app-api/api/v1/legal/waybill/getWayBillTickResponse',
  checkCallBackOrder: 'POST supply-app-api/api/v1/legal/waybill/finishWayBill',
  updateTransportOrder: 'POST supply-app-api/api/v1/legal/waybill/updateWayBill',
  deleteTransportOrder: 'GET supply-app-api/api/v1/legal/waybill/cancelWayBill writes',
  getTransportAbilityList: 'GET supply-app-api/api/v1/legal/waybill/pageTransportCapacity',
  getAxisNumberByRoadId: 'GET supply-app-api/api/v1/legal/contractOrder/getAxisNumberByRoadId',
  queryAllAxisNumber: 'GET supply-app-api/api/v1/legal/contractOrder/queryAllAxisNumber',
  getExpectedCost: 'GET supply-app-api/api/v1/legal/contractOrder/getExpectedCost',
  getTransportDetaill: 'GET supply-app-api/api/v1/waybill/common/getTransportDetaill', // sic
} as const satisfies ServiceTable;
