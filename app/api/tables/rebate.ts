import type { ServiceTable } from '../endpoint';

/**
 * PetroChina fuel accounts: companies and organisations allocate money to drivers and take it back, and drivers pay for
 * fuel.
 *
 * These URLs are derived from the method names, and still have to be confirmed: see app/api/README.md.
 */
export const rebate = {
  applyOpenEntAccount: 'POST fuel-app-api/api/v1/entAccount/applyOpenEntAccount',
  balanceBack: 'POST fuel-app-api/api/v1/userAccount/balanceBack',
  distributionBack: 'POST fuel-app-api/api/v1/userDistribution/distributionBack',
  distributionBatch: 'POST fuel-app-api/api/v1/userDistribution/distributionBatch',
  distributionByAccountId: 'POST fuel-app-api/api/v1/userDistribution/distributionByAccountId',
  distributionCard: 'POST fuel-app-api/api/v1/userAccount/distributionCard',
  distributionDetail: 'GET fuel-app-api/api/v1/userDistribution/distributionDetail',
  distributionManage: 'POST fuel-app-api/api/v1/organizationUserDistribution/distributionManage reads',
  editEntRechargeRecord: 'POST fuel-app-api/api/v1/entRecharge/editEntRechargeRecord',
  editOrganizationUserAccount: 'POST fuel-app-api/api/v1/organizationUserAccount/editOrganizationUserAccount',
  entAccountChangeDetail: 'GET fuel-app-api/api/v1/entAccount/entAccountChangeDetail',
  entAccountDetail: 'GET fuel-app-api/api/v1/entAccount/entAccountDetail',
  entAccountIsOpen: 'GET fuel-app-api/api/v1/entAccount/entAccountIsOpen',
  getNextCardNo: 'GET fuel-app-api/api/v1/userAccount/getNextCardNo',
  orgBlanceBack: 'POST fuel-app-api/api/v1/organizationUserAccount/balanceBack', // sic
  orgDistributionBack: 'POST fuel-app-api/api/v1/organizationUserDistribution/distributionBack',
  orgDistributionBatch: 'POST fuel-app-api/api/v1/organizationUserDistribution/distributionBatch',
  orgDistributionByAccountId: 'POST fuel-app-api/api/v1/organizationUserDistribution/distributionByAccountId',
  orgDistributionCard: 'POST fuel-app-api/api/v1/organizationUserAccount/distributionCard',
  orgDistributionDetail: 'GET fuel-app-api/api/v1/organizationUserDistribution/distributionDetail',
  orgQueryUserAccountChangeDetail: 'GET fuel-app-api/api/v1/organizationUserAccount/queryUserAccountChangeDetail',
  orgUpdateState: 'POST fuel-app-api/api/v1/organizationUserAccount/updateState',
  orgVerificationDetail: 'GET fuel-app-api/api/v1/organizationVerification/verificationDetail',
  pageOilStation: 'POST fuel-core-api/api/v1/oilStation/pageOilStation reads',
  payConfirm: 'POST fuel-core-api/api/v1/verification/payConfirm',
  queryCanOilStatus: 'GET fuel-core-api/api/v1/userAccount/queryCanOilStatus',
  queryCodeAndBalance: 'GET fuel-core-api/api/v1/userAccount/queryCodeAndBalance?userAccountId={userAccountId}',
  queryDriverUnionCar: 'GET fuel-app-api/api/v1/userAccount/queryDriverUnionCar',
  queryDriverUser: 'GET fuel-app-api/api/v1/userAccount/queryDriverUser',
  queryLatelyOilStation: 'POST fuel-core-api/api/v1/oilStation/queryLatelyOilStation reads',
  queryLoadingOrder: 'GET fuel-core-api/api/v1/verification/queryLoadingOrder',
  queryOilCardList: 'GET fuel-core-api/api/v1/userAccount/queryOilCardList',
  queryOrganizationUserAccountChangeDetail:
    'GET fuel-app-api/api/v1/organizationUserAccount/queryOrganizationUserAccountChangeDetail',
  queryPurposeList: 'GET fuel-app-api/api/v1/userDistribution/queryPurposeList',
  querySystemNormal: 'GET fuel-core-api/api/v1/verification/querySystemNormal',
  queryUserAccountList: 'GET fuel-core-api/api/v1/userAccount/queryUserAccountList',
  queryUserList: 'GET fuel-app-api/api/v1/userAccount/queryUserList',
  updateState: 'POST fuel-app-api/api/v1/userAccount/updateState',
  verificationDetail: 'GET fuel-app-api/api/v1/verification/verificationDetail',
  verificationResult: 'GET fuel-core-api/api/v1/verification/verificationResult?serialNo={serialNo}',
} as const satisfies ServiceTable;
