import type { ServiceTable } from '../endpoint';

/**
 * PetroChina fuel accounts, and the organisations that have them. More services for these accounts are in `rebate`.
 * "assumed URL" marks a URL that still has to be confirmed: see app/api/README.md.
 */
export const fuel = {
  organizationUpdateState: 'POST fuel-app-api/api/v1/organization/updateState',
  editRechargeRecord: 'POST fuel-app-api/api/v1/organization/editRechargeRecord',
  balanceBack: 'POST fuel-app-api/api/v1/organization/balanceBack',
  editOrganization: 'POST fuel-app-api/api/v1/organization/editOrganization',
  editUserAccount: 'POST fuel-app-api/api/v1/userAccount/editUserAccount',
  queryCurrentOilCardInfo: 'GET fuel-core-api/api/v1/userAccount/queryCurrentOilCardInfo',
  chooseCard: 'GET fuel-core-api/api/v1/userAccount/chooseCard writes',
  queryOilCardInfo: 'GET fuel-core-api/api/v1/userAccount/queryOilCardInfo',
  queryNotRealUserList: 'GET fuel-app-api/api/v1/userAccount/queryNotRealUserList',
  pageDistributionUserAccount: 'GET fuel-app-api/api/v1/organizationUserAccount/pageDistributionUserAccount',
  checkDistribution: 'GET fuel-app-api/api/v1/organizationUserDistribution/checkDistribution',
  checkDistributionEnt: 'GET fuel-app-api/api/v1/userDistribution/checkDistribution',
  queryUserAccountChangeDetail: 'GET fuel-app-api/api/v1/userAccount/queryUserAccountChangeDetail', // assumed URL
  queryEntAccountOther: 'GET fuel-app-api/api/v1/entAccount/queryEntAccountOther',
  entTransferAdd: 'POST fuel-app-api/api/v1/entTransfer/add',
  transferDetail: 'GET fuel-app-api/api/v1/entTransfer/transferDetail',
} as const satisfies ServiceTable;
