import type { ServiceTable } from '../endpoint';

/** Fuel sold by the ton: inquiries, sales, pick-ups, addresses and contracts. */
export const wholesale = {
  editCustomerAddress: 'POST wholesale-app-api/api/v1/customerAddress/editCustomerAddress',
  addTake: 'POST wholesale-app-api/api/v1/take/addTake',
  getDictByClassName: 'GET wholesale-app-api/api/v1/base/getDictByClassName/{className}',
  listDict: 'GET wholesale-app-api/api/v1/base/listDict',
  editTransportDriver: 'POST wholesale-app-api/api/v1/transportDriver/editTransportDriver',
  queryQuotedPrice: 'GET wholesale-app-api/api/v1/inquiry/queryQuotedPrice',
  queryBrandList: 'GET wholesale-app-api/api/v1/brand/queryBrandList',
  createInquiry: 'POST wholesale-app-api/api/v1/inquiry/createInquiry',
  queryGuidancePrice: 'GET wholesale-app-api/api/v1/inquiry/queryGuidancePrice',
  cancelOrder: 'POST wholesale-app-api/api/v1/inquiry/cancelOrder',
  getSaleDetail: 'GET wholesale-app-api/api/v1/inquiry/getSale/{id}',
  saleDetail: 'GET wholesale-app-api/api/v1/sale/getSale/{id}',
  getTake: 'GET wholesale-app-api/api/v1/take/getTake/{id}',
  submitSignInfo: 'POST wholesale-app-api/api/v1/contract/submitSignInfo',
  cancelSale: 'GET wholesale-app-api/api/v1/sale/cancelSale/{id} writes',
  contractList: 'GET wholesale-app-api/api/v1/contract/contractList',
  toPay: 'POST wholesale-app-api/api/v1/sale/toPay quiet',
  queryScanPayInfoByBusinessOrderNo:
    'GET trade-platform-api/api/v1/payment/cashier/queryScanPayInfoByBusinessOrderNo/{businessOrderNo}',
  atOncePay: 'POST trade-platform-api/api/v1/payment/cashier/atOncePay quiet',
  sendSmsMessage: 'POST trade-platform-api/api/v1/common/sendSmsMessage quiet',
  updateContractState: 'POST wholesale-app-api/api/v1/contract/updateContractState quiet',
  cancelTake: 'GET wholesale-app-api/api/v1/take/cancelTake/{id} writes',
  createSaleOrder: 'POST wholesale-app-api/api/v1/inquiry/createSaleOrder',
  queryOilTypeList: 'GET wholesale-app-api/api/v1/brand/queryOilTypeList',
  deleteAddress: 'GET wholesale-app-api/api/v1/customerAddress/deleteAddress/{id} writes',
  checkAuthorize: 'GET contract-platform-app-api/api/wholesale/anxinsign/checkAuthorize/{enterpriseId}/{type}',
} as const satisfies ServiceTable;
