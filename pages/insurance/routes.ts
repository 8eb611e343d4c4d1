import { lazyScreen, type NoParams } from '@/app/navigation';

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

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  InsuranceMain: lazyScreen(load, 'InsuranceMain'),
  InsuranceApply: lazyScreen(load, 'InsuranceApply', '在线申请'),
  InsuranceApplyForm: lazyScreen(load, 'InsuranceApplyForm', '在线申请', ['carNo', 'vehicleNo']),
  InsuranceFeedBack: lazyScreen(load, 'InsuranceFeedBack'),
  InsuranceApplyListMy: lazyScreen(load, 'InsuranceApplyListMy'),
  InsuranceApplyMy: lazyScreen(load, 'InsuranceApplyMy', '我的申请', ['applyTransactionNo']),
  QuotationManage: lazyScreen(load, 'QuotationManage'),
  QuotationDetail: lazyScreen(load, 'QuotationDetail', ['applyTransactionNo']),
  InsuranceDetail: lazyScreen(load, 'InsuranceDetail', ['applyTransactionNo']),
};
