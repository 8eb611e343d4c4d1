import type { ServiceTable } from '../endpoint';

/**
 * Services for the payment package: payment methods for an order, and the payer's cards and transaction password.
 * "assumed URL" marks a URL that still has to be confirmed: see app/api/README.md.
 */
export const cashier = {
  pullCashierV2List: 'GET trade-platform-api/api/v1/payment/cashier/pullCashierV2List',
  queryCustomerPayVoucher: 'GET trade-platform-api/api/v1/payment/cashier/queryCustomerPayVoucher',
  atOncePayV2: 'POST trade-platform-api/api/v1/payment/cashier/atOncePayV2',
  queryPayState: 'GET trade-platform-api/api/v1/payment/cashier/queryPayState',
  getAgreementList: 'POST filereso-api/agreement/getAgreementList reads',
  queryEnterpriseInfo: 'GET trade-platform-api/api/v1/enterprise/openPay/queryEnterpriseInfo/{buyerId}',
  openPayApply: 'POST trade-platform-api/api/v1/enterprise/openPay/openPayApply',
  hasSign: 'GET trade-platform-api/api/v1/bank/sign/hasSign/{channelTypeCode}',
  listBankCard: 'GET trade-platform-api/api/v1/bank/sign/listBankCard', // assumed URL
  sendSignCode: 'POST trade-platform-api/api/v1/bank/sign/sendSignCode quiet', // assumed URL
  confirmSign: 'POST trade-platform-api/api/v1/bank/sign/confirmSign', // assumed URL
  deleteBankCard: 'POST trade-platform-api/api/v1/bank/sign/deleteBankCard',
  isPayPwd: 'GET user-app-api/api/v1/customer/isPayPwd',
  checkPayPwd: 'GET user-app-api/api/v1/customer/checkPayPwd',
  queryCustInfoByUserId: 'GET user-app-api/api/v1/customer/queryCustInfoByUserId',
  checkCustInfo: 'POST user-app-api/api/v1/payPwdManage/checkCustInfo reads',
  sendBankCardCode: 'POST user-app-api/api/v1/payPwdManage/sendBankCardCode quiet', // assumed URL
  checkBankCard: 'POST user-app-api/api/v1/payPwdManage/checkBankCard reads', // assumed URL
  setNewPayPwd: 'POST user-app-api/api/v1/payPwdManage/setNewPayPwd',
  updateUserPayPwdV2: 'POST user-app-api/api/v1/payPwdManage/updateUserPayPwdV2',
  updateUserPayPwdForForget: 'POST user-app-api/api/v1/payPwdManage/updateUserPayPwdForForget',
} as const satisfies ServiceTable;
