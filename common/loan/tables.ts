/*
 * Maps names to request lines, each made of a method, one space and a path, in one table for a
 * company's loans and one for a driver's. The index file turns both tables into APIs with
 * `methodsOf`. Its `pathOf` cuts a line after the first space, so 'GET a/b' gives 'a/b'; a second
 * space would end up in the path. Names in braces are part of that path text. `as const satisfies
 * Table` checks the shape but keeps the literal text of each line in its type.
 */
import type { Table } from '@/app/api/line';

/**
 * Has no slash at either end, since each line adds the one that follows: `POST ${agency}/ocrFace`
 * becomes 'POST financial-agency-api/agency/lendiva/ocrFace'. The quota and factoring lines share
 * only the first two segments with it and are therefore written out.
 */
const agency = 'financial-agency-api/agency/lendiva';
/**
 * The last segment after this names the dictionary. Four lines fix that name, while
 * `getDictByClassName` leaves it open as {className}. The names are part of the path, so
 * correcting the spelling of one, such as FincialEnums, would request a different path.
 */
const dictionary = 'financial-agency-api/api/v1/common/getDictByClassName';

/** Loans of a logistics company, and what it does about those of its drivers. */
export const lendivaTable = {
  periodList: `GET ${agency}/periodList/{enterpriseId}/{amount}`,
  getLVQQuota: 'GET financial-agency-api/agency/customerLimit/getLVQQuota',
  payUseEnum: `GET ${dictionary}/PayUseEnum`,
  submitCalculate: `GET ${agency}/submitCalculate`,
  submitAgency: `POST ${agency}/submitAgency`,
  signContract: 'POST contract-platform-enterprise-api/contract/anxinsign/signContract',
  findApplyDetail: 'GET financial-agency-api/agency/factoringApply/findApplyDetail',
  lendivaBillDetail: `GET ${agency}/lendivaBillDetail/{applyNo}`,
  calculateDetail: `GET ${agency}/calculateDetail`,
  FincialEnums: `GET ${dictionary}/FincialEnums`, // sic
  RepayStatusEnum: `GET ${dictionary}/RepayStatusEnum`,
  queryLogisticsCurrentBePayAmount: `GET ${agency}/queryLogisticsCurrentBePayAmount/{enterpriseId}`,
  queryLogisticsDriverLendivaApplyDetail: `GET ${agency}/queryLogisticsDriverLendivaApplyDetail/{id}`,
  queryLogisticsBillManageGenera: `GET ${agency}/queryLogisticsBillManageGenera/{enterpriseId}`, // sic
  queryLogisticsBillList: `GET ${agency}/queryLogisticsBillList`,
  queryLogisticsManageDriver: `GET ${agency}/queryLogisticsManageDriver/{enterpriseId}`,
  logisticsDriverManageBillList: `GET ${agency}/logisticsDriverManageBillList`,
  queryLendivaRepayRecordForMonth: `GET ${agency}/queryLendivaRepayRecordForMonth`,
  queryLendivaRepayRecordDetail: `GET ${agency}/queryLendivaRepayRecordDetail`,
  queryLogisticsIsFirstApply: `GET ${agency}/queryLogisticsIsFirstApply/{enterpriseId}`,
  listAllLendivaRepayRecordDetail: `GET ${agency}/listAllLendivaRepayRecordDetail`,
  pageDriverApplyList: `GET ${agency}/pageDriverApplyList`,
  pageLendivaApplyRepay: `POST ${agency}/pageLendivaApplyRepay`,
} as const satisfies Table;

/** Loans of a driver, and the company's answer to his application. */
export const lendivaDriverTable = {
  driverPeriodList: `GET ${agency}/driverPeriodList/{amount}`,
  getPersonLVQQuota: 'GET financial-agency-api/agency/customerLimit/getPersonLVQQuota',
  driverSubmitApply: `POST ${agency}/driverSubmitApply`,
  findMyLastLendivaApply: `GET ${agency}/findMyLastLendivaApply`,
  DriverApplyAppStateEnum: `GET ${dictionary}/DriverApplyAppStateEnum`,
  getDictByClassName: `GET ${dictionary}/{className}`,
  driverCancelApply: `POST ${agency}/driverCancelApply/{id}`,
  logisticsAuditDriverApply: `GET ${agency}/logisticsAuditDriverApply`,
  resubmitDriverApplyAgency: `GET ${agency}/resubmitDriverApplyAgency/{id}`,
  queryDriverBeRepayBill: `GET ${agency}/queryDriverBeRepayBill`,
  queryDriverCurrentBeRepayBillList: `GET ${agency}/queryDriverCurrentBeRepayBillList`,
  queryDriverPayedBillList: `GET ${agency}/queryDriverPayedBillList`,
  queryLendivaRepayPlanDetail: `GET ${agency}/queryLendivaRepayPlanDetail/{applyNo}`,
  queryOcrFaceLog: `GET ${agency}/queryOcrFaceLog`,
  ocrFace: `POST ${agency}/ocrFace`,
  atOnceRepayJumpToPay: `POST ${agency}/atOnceRepayJumpToPay`,
  /** The driver's own applications; derived from its neighbours, to be confirmed by the platform's owner. */
  pageMyLendivaApply: `GET ${agency}/pageMyLendivaApply`,
} as const satisfies Table;
