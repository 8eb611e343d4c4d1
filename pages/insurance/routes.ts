import { lazyScreens, type NoParams } from '@/app/navigation';

import type { DictionaryEntry, PlateStatus } from './application';

type QuotationParams = { applyTransactionNo: string; quotationNo?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    InsuranceMain: NoParams;
    InsuranceApply: NoParams;
    /** `carNo` for a vehicle with a plate, `vehicleNo` (the VIN) for a new one. */
    InsuranceApplyForm: {
      haveCarNo: PlateStatus;
      carTypeSelect: DictionaryEntry;
      carNo?: string;
      vehicleNo?: string;
    };
    InsuranceFeedBack: { headerTitle: string; title?: string; desc?: string; status?: boolean };
    InsuranceApplyListMy: { routerFrom?: string };
    InsuranceApplyMy: { applyTransactionNo: string };

    /**
     * The title of the menu entry decides which of the two lists opens. `routeFrom` "QuotationDetail" selects the tab
     * with completed applications.
     */
    QuotationManage: { data?: { title?: string }; name?: string; routeFrom?: string };
    QuotationDetail: QuotationParams;
    InsuranceDetail: QuotationParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  InsuranceMain: {},
  InsuranceApply: { title: '在线申请' },
  InsuranceApplyForm: { title: '在线申请', idParams: ['carNo', 'vehicleNo'] },
  InsuranceFeedBack: {},
  InsuranceApplyListMy: {},
  InsuranceApplyMy: { title: '我的申请', idParams: ['applyTransactionNo'] },
  QuotationManage: {},
  QuotationDetail: { idParams: ['applyTransactionNo'] },
  InsuranceDetail: { idParams: ['applyTransactionNo'] },
});
