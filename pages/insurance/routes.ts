import { lazyScreens, type NoParams } from '@/app/navigation';

import type { Mode, Option } from './application';

type ProviderRecord = { applyTransactionNo: string; quotationNo?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    InsuranceMain: NoParams;
    InsuranceApply: NoParams;
    /** The plate of a vehicle that has one, the frame number of a new one. */
    InsuranceApplyForm: { haveCarNo: Mode; carTypeSelect: Option; carNo?: string; vehicleNo?: string };
    InsuranceFeedBack: { headerTitle: string; title?: string; desc?: string; status?: boolean };
    InsuranceApplyListMy: { routerFrom?: string };
    InsuranceApplyMy: { applyTransactionNo: string };

    /** The menu entry says by its title which of the two lists opens; `routeFrom` "QuotationDetail" opens its records. */
    QuotationManage: { data?: { title?: string }; name?: string; routeFrom?: string };
    QuotationDetail: ProviderRecord;
    InsuranceDetail: ProviderRecord;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  InsuranceMain: {},
  InsuranceApply: { title: '在线申请' },
  InsuranceApplyForm: { title: '在线申请', about: ['carNo', 'vehicleNo'] },
  InsuranceFeedBack: {},
  InsuranceApplyListMy: {},
  InsuranceApplyMy: { title: '我的申请', about: ['applyTransactionNo'] },
  QuotationManage: {},
  QuotationDetail: { about: ['applyTransactionNo'] },
  InsuranceDetail: { about: ['applyTransactionNo'] },
});
