import type { Table } from '../line';

/** Drivers' expenses and their review. */
export const expense = {
  getListCostTypeParent: 'GET fleet-app-api/api/v1/costTypeParent/listCostTypeParent',
  queryCostTypeList: 'POST fleet-app-api/api/v1/costType/queryCostTypeList',
  queryInfoByCarNo: 'GET fleet-app-api/api/v1/costVerifyRecord/queryInfoByCarNo',
  queryListDriver: 'GET fleet-app-api/api/v1/costOilRecord/listDriver',
  queryPassVerify: 'POST fleet-app-api/api/v1/costOilRecord/passVerify',
  queryRefuseVerify: 'GET fleet-app-api/api/v1/costOilRecord/refuseVerify',
  pageAlreadyVerifyRecord: 'POST fleet-app-api/api/v1/costOilRecord/pageAlreadyVerifyRecord',
  pageCostVerifyRecord: 'GET fleet-app-api/api/v1/costVerifyRecord/pageCostVerifyRecord',
  queryCostOilRecordDetail: 'GET fleet-app-api/api/v1/costOilRecord/queryCostOilRecordDetail',
  passVerify: 'POST fleet-app-api/api/v1/costVerifyRecord/passVerify',
  refuseVerify: 'GET fleet-app-api/api/v1/costVerifyRecord/refuseVerify',
  carNoGetListName: 'GET fleet-app-api/api/v1/costVerifyRecord/carNoGetListName',
  queryUploadConfigItem: 'GET fleet-app-api/api/v1/annex/queryUploadConfigItem',
  updateCostOilRecord: 'POST fleet-app-api/api/v1/costOilRecord/updateCostOilRecord',
  updateCostVerifyRecord: 'POST fleet-app-api/api/v1/costVerifyRecord/updateCostVerifyRecord',
} as const satisfies Table;
