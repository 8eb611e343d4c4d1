import type { ServiceTable } from '../endpoint';

import { fleet } from './fleet';

/** Drivers' expenses and their review. */
export const expense = {
  getListCostTypeParent: 'GET fleet-app-api/api/v1/costTypeParent/listCostTypeParent',
  queryCostTypeList: fleet.queryCostTypeList,
  queryInfoByCarNo: 'GET fleet-app-api/api/v1/costVerifyRecord/queryInfoByCarNo',
  queryListDriver: 'GET fleet-app-api/api/v1/costOilRecord/listDriver',
  queryPassVerify: 'POST fleet-app-api/api/v1/costOilRecord/passVerify',
  queryRefuseVerify: 'GET fleet-app-api/api/v1/costOilRecord/refuseVerify writes',
  pageAlreadyVerifyRecord: 'POST fleet-app-api/api/v1/costOilRecord/pageAlreadyVerifyRecord reads',
  pageCostVerifyRecord: 'GET fleet-app-api/api/v1/costVerifyRecord/pageCostVerifyRecord',
  queryCostOilRecordDetail: 'GET fleet-app-api/api/v1/costOilRecord/queryCostOilRecordDetail',
  passVerify: 'POST fleet-app-api/api/v1/costVerifyRecord/passVerify',
  refuseVerify: 'GET fleet-app-api/api/v1/costVerifyRecord/refuseVerify writes',
  carNoGetListName: 'GET fleet-app-api/api/v1/costVerifyRecord/carNoGetListName',
  queryUploadConfigItem: 'GET fleet-app-api/api/v1/annex/queryUploadConfigItem',
  updateCostOilRecord: 'POST fleet-app-api/api/v1/costOilRecord/updateCostOilRecord',
  updateCostVerifyRecord: 'POST fleet-app-api/api/v1/costVerifyRecord/updateCostVerifyRecord',
} as const satisfies ServiceTable;
