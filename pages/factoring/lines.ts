/**
 * Maps list names to request lines, each an HTTP method and a path; the two prefixes already carry
 * `GET`, so most entries add only the end.
 */
const apply = 'GET insurance-business-api/api/v1/common/insurance/apply';
const bill = 'GET financial-agency-api/agency/customerBill';

/** Paths to which the lists of factoring are bound. */
export const lines = {
  waiting: `${apply}/queryToBePayApply`,
  requested: `${apply}/queryPaymentApplyNos`,
  policies: `${apply}/pagePolicy`,
  contracts: 'GET contract-platform-enterprise-api/financial/v1/contract/pageBeSignContract',
  monthBills: `${bill}/appPageCustomerBill`,
  paidPeriods: `${bill}/historyDetail`,
  openPeriods: `${bill}/queryBillDetailThisTime`,
} as const;
