import type { ServiceTable } from '../endpoint';

/** A logistics company's own loans, and its drivers' loans, which it manages. */
export const lendivaTable = {
  periodList: 'GET financial-agency-api/agency/lendiva/periodList/{enterpriseId}/{amount}',
  getLVQQuota: 'GET financial-agency-api/agency/customerLimit/getLVQQuota',
  payUseEnum: 'GET financial-agency-api/api/v1/common/getDictByClassName/PayUseEnum',
  submitCalculate: 'GET financial-agency-api/agency/lendiva/submitCalculate',
  submitAgency: 'POST financial-agency-api/agency/lendiva/submitAgency',
  signContract: 'POST contract-platform-enterprise-api/contract/anxinsign/signContract',
  findApplyDetail: 'GET financial-agency-api/agency/factoringApply/findApplyDetail',
  lendivaBillDetail: 'GET financial-agency-api/agency/lendiva/lendivaBillDetail/{applyNo}',
  calculateDetail: 'GET financial-agency-api/agency/lendiva/calculateDetail',
  FincialEnums: 'GET financial-agency-api/api/v1/common/getDictByClassName/FincialEnums', // sic
  RepayStatusEnum: 'GET financial-agency-api/api/v1/common/getDictByClassName/RepayStatusEnum',
  queryLogisticsCurrentBePayAmount:
    'GET financial-agency-api/agency/lendiva/queryLogisticsCurrentBePayAmount/{enterpriseId}',
  queryLogisticsDriverLendivaApplyDetail:
    'GET financial-agency-api/agency/lendiva/queryLogisticsDriverLendivaApplyDetail/{id}',
  queryLogisticsBillManageGenera:
    'GET financial-agency-api/agency/lendiva/queryLogisticsBillManageGenera/{enterpriseId}', // sic
  queryLogisticsBillList: 'GET financial-agency-api/agency/lendiva/queryLogisticsBillList',
  queryLogisticsManageDriver: 'GET financial-agency-api/agency/lendiva/queryLogisticsManageDriver/{enterpriseId}',
  logisticsDriverManageBillList: 'GET financial-agency-api/agency/lendiva/logisticsDriverManageBillList',
  queryLendivaRepayRecordForMonth: 'GET financial-agency-api/agency/lendiva/queryLendivaRepayRecordForMonth',
  queryLendivaRepayRecordDetail: 'GET financial-agency-api/agency/lendiva/queryLendivaRepayRecordDetail',
  queryLogisticsIsFirstApply: 'GET financial-agency-api/agency/lendiva/queryLogisticsIsFirstApply/{enterpriseId}',
  listAllLendivaRepayRecordDetail: 'GET financial-agency-api/agency/lendiva/listAllLendivaRepayRecordDetail',
  pageDriverApplyList: 'GET financial-agency-api/agency/lendiva/pageDriverApplyList',
  pageLendivaApplyRepay: 'POST financial-agency-api/agency/lendiva/pageLendivaApplyRepay reads',
} as const satisfies ServiceTable;

/**
 * A driver's loans, and the company's decision on the driver's loan application. "assumed URL" marks a URL that still
 * has to be confirmed: see app/api/README.md.
 */
export const lendivaDriverTable = {
  driverPeriodList: 'GET financial-agency-api/agency/lendiva/driverPeriodList/{amount}',
  getPersonLVQQuota: 'GET financial-agency-api/agency/customerLimit/getPersonLVQQuota',
  driverSubmitApply: 'POST financial-agency-api/agency/lendiva/driverSubmitApply',
  findMyLastLendivaApply: 'GET financial-agency-api/agency/lendiva/findMyLastLendivaApply',
  DriverApplyAppStateEnum: 'GET financial-agency-api/api/v1/common/getDictByClassName/DriverApplyAppStateEnum',
  getDictByClassName: 'GET financial-agency-api/api/v1/common/getDictByClassName/{className}',
  driverCancelApply: 'POST financial-agency-api/agency/lendiva/driverCancelApply/{id}',
  logisticsAuditDriverApply: 'GET financial-agency-api/agency/lendiva/logisticsAuditDriverApply writes',
  resubmitDriverApplyAgency: 'GET financial-agency-api/agency/lendiva/resubmitDriverApplyAgency/{id} writes',
  queryDriverBeRepayBill: 'GET financial-agency-api/agency/lendiva/queryDriverBeRepayBill',
  queryDriverCurrentBeRepayBillList: 'GET financial-agency-api/agency/lendiva/queryDriverCurrentBeRepayBillList',
  queryDriverPayedBillList: 'GET financial-agency-api/agency/lendiva/queryDriverPayedBillList',
  queryLendivaRepayPlanDetail: 'GET financial-agency-api/agency/lendiva/queryLendivaRepayPlanDetail/{applyNo}',
  queryOcrFaceLog: 'GET financial-agency-api/agency/lendiva/queryOcrFaceLog',
  ocrFace: 'POST financial-agency-api/agency/lendiva/ocrFace',
  atOnceRepayJumpToPay: 'POST financial-agency-api/agency/lendiva/atOnceRepayJumpToPay quiet',
  pageMyLendivaApply: 'GET financial-agency-api/agency/lendiva/pageMyLendivaApply', // assumed URL
} as const satisfies ServiceTable;
