import type { NoParams } from '@/app/navigation';

import type { ApplyParams, ApplyRecord, TypeChoiceParams } from './application';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    FactoringApplyList: NoParams;
    /** Without `queryParams` it is a new application. */
    FactoringApply: { queryParams?: ApplyParams };
    FactoringEnterpriseChoice: NoParams;
    FactoringChoiceInsuranceType: { queryParams: TypeChoiceParams };
    FactoringSeeApply: { applyItem: ApplyRecord };
  }
}

export const routes = {};
