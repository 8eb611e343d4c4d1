/*
 * Registers the factoring pages with the app's navigation and declares what each of them expects.
 * The type declarations extend the app's own interfaces for route parameters and bus events, while
 * `routes` holds the runtime options under the same page names. The pages themselves come from
 * './screens' through a dynamic import. A page that is added or renamed needs the same name in
 * `RouteParams` and in `routes`.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';
import type { SignRequest } from '@/business/signing/ContractSignWebPage';

import type { ApplicationRecord, Company } from './apiTypes';
import type { ApplyParams, InsuranceParty, TypeSelectionParams } from './application';
import type { PayOrder } from './payOrders';

/**
 * Merges with the interface in that module, so callers elsewhere get these parameter types without
 * importing this module. It has no effect at run time.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    FactoringApplyList: NoParams;
    /** Without `queryParams`, the page starts a new application. */
    FactoringApply: { queryParams?: ApplyParams };
    FactoringEnterpriseChoice: NoParams;
    FactoringChoiceInsuranceType: { queryParams: TypeSelectionParams };
    /**
     * Takes the whole record, although its `idParams` below use only the application number.
     */
    FactoringSeeApply: { applyItem: ApplicationRecord };

    /** `state` is the status of the company's application to activate factoring. */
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
    /**
     * The order number is enough, because the page requests the details of the order with it.
     */
    FactoringRequestedPayDetails: { requestedPayData: Pick<PayOrder, 'payOrderNo'> };
    FactoringPaymentVoucher: NoParams;
    FactoringBillManger: NoParams; // sic
    FactoringMonthlyBillDetails: { headTitle?: string; month?: string };
    FactoringBillDetails: { billId?: string; status?: string };
  }
}

/**
 * Gives the payload type for each event, so that sender and receiver agree on it.
 */
declare module '@/app/events' {
  interface BusEvents {
    enterpriseSelectionCallback: Company;
    /** Sends the selection made in the last step of an application to the previous step. */
    insuranceChoice: { holder: InsuranceParty; selectedAmounts: Readonly<Record<string, string>> };
  }
}

/**
 * The `idParams` are dotted paths into the parameters declared above: 'applyItem.applyNo' means
 * the `applyNo` inside `applyItem`. They are plain strings, so a field renamed in a parameter type
 * must be renamed here too.
 */
export const routes = lazyScreens(() => import('./screens'), {
  FactoringApplyList: {},
  FactoringApply: {
    title: '保险申请',
    idParams: ['queryParams.type', 'queryParams.params.applyTransactionNo', 'queryParams.params.vin'],
  },
  FactoringEnterpriseChoice: {},
  FactoringChoiceInsuranceType: { title: '选择险种', idParams: ['queryParams.params.applyTransactionNo'] },
  FactoringSeeApply: { idParams: ['applyItem.applyNo'] },
  FactoringOpen: {},
  FactoringSubmitApplication: { title: '提交申请' },
  FactoringApplySuccess: {},
  FactoringContract: { title: '待签合同' },
  FactoringContractSign: { idParams: ['signRequisiteData.contractNo'] },
  FactoringInsurancePolicyList: {},
  FactoringExpiringVehicleList: {},
  FactoringInsurancePolicySearch: {},
  FactoringCarInsurancePolicyDetails: { title: '保单详情', idParams: ['policyNo'] },
  FactoringInsurancePolicyPdf: { title: '保单' },
  FactoringWaitPayList: {},
  FactoringRequestedPayList: {},
  FactoringRequestedPayDetails: { title: '申请详情', idParams: ['requestedPayData.payOrderNo'] },
  FactoringPaymentVoucher: {},
  FactoringBillManger: {},
  FactoringMonthlyBillDetails: {},
  FactoringBillDetails: { title: '账单详情', idParams: ['billId'] },
});
