/*
 * Gives the navigation its settlement screens and the types of their params. The interface tells
 * callers what each screen takes, and the table at the end holds the titles and names the id
 * params of some screens. Both use the same screen names as keys. The screens come from a dynamic
 * import, so their code isn't loaded together with this table.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';
import type { Amount } from '@/app/utils';

import type { CompanyRole } from './settlements';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** Without `routerFrom`, the role depends on the user's business platform: see `useCompanyRole`. */
    SupplySharingFreightDetailList: { routerFrom?: CompanyRole };
    SupplySharingServiceChargeDetailList: { routerFrom?: CompanyRole };
    SupplySharingFreightSettleList: { routerFrom?: CompanyRole };
    SupplySharingServiceChargeList: { routerFrom?: CompanyRole };
    SupplySharingFreightSettle: { routerFrom?: CompanyRole };
    /**
     * `freightTotal` is the total that the page shows at first. Confirming compares it with a
     * newly fetched one, and nothing is settled while the two differ.
     */
    SupplySharingSettleConfirm: { waybillIds: string[]; freightTotal: Amount };
    /** `id` is the id of a bill. */
    SupplySharingPaymentView: { id: string };
    SupplySharingFreightSettleSingle: { id: string };
    SupplySharingServiceChargeSettle: NoParams;
    SupplySharingServiceChargeSingle: { id: string };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingFreightDetailList: { title: '运费详情' },
  SupplySharingFreightSettleList: { title: '运费结算账单' },
  SupplySharingFreightSettleSingle: { title: '运费详情', idParams: ['id'] },
  SupplySharingFreightSettle: { title: '运费结算' },
  SupplySharingSettleConfirm: { title: '结算确认', idParams: ['waybillIds'] },
  SupplySharingPaymentView: { title: '查看付款凭证', idParams: ['id'] },
  SupplySharingServiceChargeDetailList: { title: '服务费详情' },
  SupplySharingServiceChargeList: { title: '服务费结算账单' },
  SupplySharingServiceChargeSettle: { title: '服务费结算' },
  SupplySharingServiceChargeSingle: { title: '服务费详情', idParams: ['id'] },
});
