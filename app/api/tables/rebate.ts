import type { Table } from '../line';

/**
 * Card accounts of enterprises and organisations, allocation to drivers and recall.
 *
 * Derived: verbs and paths follow from the method names. Only the platform's owner can confirm them; correct a line here.
 */
export const rebate = {
  applyOpenEntAccount: 'POST fuel-app-api/api/v1/applyOpenEntAccount',
  balanceBack: 'POST fuel-app-api/api/v1/balanceBack',
  distributionBack: 'POST fuel-app-api/api/v1/distributionBack',
  distributionBatch: 'POST fuel-app-api/api/v1/distributionBatch',
  distributionByAccountId: 'POST fuel-app-api/api/v1/distributionByAccountId',
  distributionCard: 'POST fuel-app-api/api/v1/distributionCard',
  distributionDetail: 'POST fuel-app-api/api/v1/distributionDetail reads',
  distributionManage: 'POST fuel-app-api/api/v1/distributionManage reads',
  editEntRechargeRecord: 'POST fuel-app-api/api/v1/editEntRechargeRecord',
  editOrganizationUserAccount: 'POST fuel-app-api/api/v1/editOrganizationUserAccount',
  entAccountChangeDetail: 'POST fuel-app-api/api/v1/entAccountChangeDetail reads',
  entAccountDetail: 'POST fuel-app-api/api/v1/entAccountDetail reads',
  entAccountIsOpen: 'POST fuel-app-api/api/v1/entAccountIsOpen reads',
  getNextCardNo: 'GET fuel-app-api/api/v1/getNextCardNo',
  orgBlanceBack: 'POST fuel-app-api/api/v1/orgBlanceBack', // sic
  orgDistributionBack: 'POST fuel-app-api/api/v1/orgDistributionBack',
  orgDistributionBatch: 'POST fuel-app-api/api/v1/orgDistributionBatch',
  orgDistributionByAccountId: 'POST fuel-app-api/api/v1/orgDistributionByAccountId',
  orgDistributionCard: 'POST fuel-app-api/api/v1/orgDistributionCard',
  orgDistributionDetail: 'POST fuel-app-api/api/v1/orgDistributionDetail reads',
  orgQueryUserAccountChangeDetail: 'POST fuel-app-api/api/v1/orgQueryUserAccountChangeDetail reads',
  orgUpdateState: 'POST fuel-app-api/api/v1/orgUpdateState',
  orgVerificationDetail: 'POST fuel-app-api/api/v1/orgVerificationDetail reads',
  pageOilStation: 'GET fuel-app-api/api/v1/pageOilStation',
  payConfirm: 'POST fuel-app-api/api/v1/payConfirm',
  queryCanOilStatus: 'GET fuel-app-api/api/v1/queryCanOilStatus',
  queryCodeAndBalance: 'GET fuel-app-api/api/v1/queryCodeAndBalance?userAccountId={userAccountId}',
  queryDriverUnionCar: 'GET fuel-app-api/api/v1/queryDriverUnionCar',
  queryDriverUser: 'GET fuel-app-api/api/v1/queryDriverUser',
  queryLatelyOilStation: 'GET fuel-app-api/api/v1/queryLatelyOilStation',
  queryLoadingOrder: 'GET fuel-app-api/api/v1/queryLoadingOrder',
  queryOilCardList: 'GET fuel-app-api/api/v1/queryOilCardList',
  queryOrganizationUserAccountChangeDetail: 'GET fuel-app-api/api/v1/queryOrganizationUserAccountChangeDetail',
  queryPurposeList: 'GET fuel-app-api/api/v1/queryPurposeList',
  querySystemNormal: 'GET fuel-app-api/api/v1/querySystemNormal',
  queryUserAccountList: 'GET fuel-app-api/api/v1/queryUserAccountList',
  queryUserList: 'GET fuel-app-api/api/v1/queryUserList',
  updateState: 'POST fuel-app-api/api/v1/updateState',
  verificationDetail: 'POST fuel-app-api/api/v1/verificationDetail reads',
  verificationResult: 'POST fuel-app-api/api/v1/verificationResult?serialNo={serialNo} reads',
} as const satisfies Table;
