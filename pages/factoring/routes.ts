import { lazyScreen, type NoParams } from '@/app/navigation';
import type { SignRequest } from '@/common/signing/ContractSignWebPage';

import type { ApplyParams, ApplyRecord, Party, TypeChoiceParams } from './application';
import type { Company } from './FactoringEnterpriseChoice';
import type { PayOrder } from './payments';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    FactoringApplyList: NoParams;
    /** Without `queryParams` it is a new application. */
    FactoringApply: { queryParams?: ApplyParams };
    FactoringEnterpriseChoice: NoParams;
    FactoringChoiceInsuranceType: { queryParams: TypeChoiceParams };
    FactoringSeeApply: { applyItem: ApplyRecord };

    /** `state` says how the company's application to open factoring stands. */
    FactoringOpen: { state?: number };
    FactoringSubmitApplication: NoParams;
    FactoringApplySuccess: NoParams;
    FactoringContract: NoParams;
    FactoringContractSign: { signRequisiteData?: SignRequest };
    FactoringInsurancePolicyList: NoParams;
    FactoringExpiringVehicleList: NoParams;
    FactoringInsurancePolicySearch: NoParams;
    FactoringCarInsurancePolicyDetails: { policyNo: string };
    FactoringInsurancePolicyPdf: { pdfUrl: string };
    FactoringWaitPayList: NoParams;
    FactoringRequestedPayList: NoParams;
    FactoringRequestedPayDetails: { requestedPayData: Pick<PayOrder, 'payOrderNo'> };
    FactoringPaymentVoucher: NoParams;
    FactoringBillManger: NoParams; // sic
    FactoringMonthlyBillDetails: { headTitle?: string; month?: string };
    FactoringBillDetails: { billId?: string; status?: string };
  }
}

declare module '@/app/events' {
  interface BusEvents {
    enterpriseSelectionCallback: Company;
    /** What is chosen in the last step of an application, for the step before. */
    insuranceChoice: { holder: Party; chosen: Readonly<Record<string, string>> };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  FactoringApplyList: lazyScreen(load, 'FactoringApplyList'),
  FactoringApply: lazyScreen(load, 'FactoringApply', '保险申请', [
    'queryParams.type',
    'queryParams.params.applyTransactionNo',
    'queryParams.params.vin',
  ]),
  FactoringEnterpriseChoice: lazyScreen(load, 'FactoringEnterpriseChoice'),
  FactoringChoiceInsuranceType: lazyScreen(load, 'FactoringChoiceInsuranceType', '选择险种', [
    'queryParams.params.applyTransactionNo',
  ]),
  FactoringSeeApply: lazyScreen(load, 'FactoringSeeApply', ['applyItem.applyNo']),
  FactoringOpen: lazyScreen(load, 'FactoringOpen'),
  FactoringSubmitApplication: lazyScreen(load, 'FactoringSubmitApplication', '提交申请'),
  FactoringApplySuccess: lazyScreen(load, 'FactoringApplySuccess'),
  FactoringContract: lazyScreen(load, 'FactoringContract', '待签合同'),
  FactoringContractSign: lazyScreen(load, 'FactoringContractSign', ['signRequisiteData.contractNo']),
  FactoringInsurancePolicyList: lazyScreen(load, 'FactoringInsurancePolicyList'),
  FactoringExpiringVehicleList: lazyScreen(load, 'FactoringExpiringVehicleList'),
  FactoringInsurancePolicySearch: lazyScreen(load, 'FactoringInsurancePolicySearch'),
  FactoringCarInsurancePolicyDetails: lazyScreen(load, 'FactoringCarInsurancePolicyDetails', '保单详情', ['policyNo']),
  FactoringInsurancePolicyPdf: lazyScreen(load, 'FactoringInsurancePolicyPdf', '保单'),
  FactoringWaitPayList: lazyScreen(load, 'FactoringWaitPayList'),
  FactoringRequestedPayList: lazyScreen(load, 'FactoringRequestedPayList'),
  FactoringRequestedPayDetails: lazyScreen(load, 'FactoringRequestedPayDetails', '申请详情', [
    'requestedPayData.payOrderNo',
  ]),
  FactoringPaymentVoucher: lazyScreen(load, 'FactoringPaymentVoucher'),
  FactoringBillManger: lazyScreen(load, 'FactoringBillManger'),
  FactoringMonthlyBillDetails: lazyScreen(load, 'FactoringMonthlyBillDetails'),
  FactoringBillDetails: lazyScreen(load, 'FactoringBillDetails', '账单详情', ['billId']),
};
