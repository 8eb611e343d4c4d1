import type { ServiceTable } from '../endpoint';

/**
 * Insurance financed by factoring: customers, applications, bills and payments.
 *
 * These URLs are derived from the method names, and still have to be confirmed: see app/api/README.md.
 */
export const logisticsInsuranceApi = {
  allEnterprise: 'GET insurance-business-api/api/v1/allEnterprise',
  appCustomerBill: 'GET insurance-business-api/api/v1/appCustomerBill',
  appPageTradeTransaction: 'POST insurance-business-api/api/v1/appPageTradeTransaction reads',
  cancelApply: 'POST insurance-business-api/api/v1/cancelApply/{applyTransactionNo}',
  cancelApplyPay: 'POST insurance-business-api/api/v1/cancelApplyPay/{payOrderNo}',
  certificate: 'POST insurance-business-api/api/v1/certificate reads',
  createCustomerByApp: 'POST insurance-business-api/api/v1/createCustomerByApp',
  enterpriseDetail: 'POST insurance-business-api/api/v1/enterpriseDetail reads',
  getAppStatics: 'GET insurance-business-api/api/v1/getAppStatics/{enterpriseId}',
  getBxCustomerByEnterpriseId: 'GET insurance-business-api/api/v1/getBxCustomerByEnterpriseId',
  getCostType: 'GET insurance-business-api/api/v1/getCostType',
  getHoldName: 'GET insurance-business-api/api/v1/getHoldName',
  jumpToPay: 'POST insurance-business-api/api/v1/jumpToPay reads',
  listInsuranceTypes: 'GET insurance-business-api/api/v1/listInsuranceTypes',
  logisticsEnterpriseApprovalApply: 'POST insurance-business-api/api/v1/logisticsEnterpriseApprovalApply',
  modifyInsuranceAndResetQuotation: 'POST insurance-business-api/api/v1/modifyInsuranceAndResetQuotation',
  newQueryByVehicleNo: 'GET insurance-business-api/api/v1/newQueryByVehicleNo/{vehicleNo}',
  ocrCar: 'POST insurance-business-api/api/v1/ocrCar reads',
  pageApplyRecord: 'GET insurance-business-api/api/v1/pageApplyRecord',
  PaymentVoucher: 'POST insurance-business-api/api/v1/PaymentVoucher',
  policyDetailByPolicyNo: 'GET insurance-business-api/api/v1/policyDetailByPolicyNo/{policyNo}',
  queryAllInsuranceCompany: 'GET insurance-business-api/api/v1/queryAllInsuranceCompany',
  queryAppApplyDetail: 'GET insurance-business-api/api/v1/queryAppApplyDetail/{applyNo}',
  queryByPlatNo: 'GET insurance-business-api/api/v1/queryByPlatNo/{plateNumber}',
  queryCancelPay: 'POST insurance-business-api/api/v1/queryCancelPay/{payOrderNo}',
  queryCommonData: 'GET insurance-business-api/api/v1/queryCommonData/{className}',
  queryJumpToPay: 'GET insurance-business-api/api/v1/queryJumpToPay',
  queryPaymentApplyNos: 'GET insurance-business-api/api/v1/common/insurance/apply/queryPaymentApplyNos',
  queryPaymentDetail: 'GET insurance-business-api/api/v1/queryPaymentDetail/{payOrderNo}',
  querySubmitPay: 'POST insurance-business-api/api/v1/querySubmitPay',
  submitApply: 'POST insurance-business-api/api/v1/submitApply',
  submitPay: 'POST insurance-business-api/api/v1/submitPay',
} as const satisfies ServiceTable;
