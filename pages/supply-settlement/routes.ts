import { lazyScreen, type NoParams } from '@/app/navigation';
import type { Amount } from '@/app/utils';

import type { Side } from './settlements';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** Without a side the user's business says it. */
    SupplySharingFreightDetailList: { routerFrom?: Side };
    SupplySharingServiceChargeDetailList: { routerFrom?: Side };
    SupplySharingFreightSettleList: { routerFrom?: Side };
    SupplySharingServiceChargeList: { routerFrom?: Side };
    SupplySharingFreightSettle: { routerFrom?: Side };
    SupplySharingSettleConfirm: { waybillIds: string[]; freightTotal: Amount };
    /** `id` is a bill's. */
    SupplySharingPaymentView: { id: string };
    SupplySharingFreightSettleSingle: { id: string };
    SupplySharingServiceChargeSettle: NoParams;
    SupplySharingServiceChargeSingle: { id: string };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  SupplySharingFreightDetailList: lazyScreen(load, 'SupplySharingFreightDetailList', '运费详情'),
  SupplySharingFreightSettleList: lazyScreen(load, 'SupplySharingFreightSettleList', '运费结算账单'),
  SupplySharingFreightSettleSingle: lazyScreen(load, 'SupplySharingFreightSettleSingle', '运费详情', ['id']),
  SupplySharingFreightSettle: lazyScreen(load, 'SupplySharingFreightSettle', '运费结算'),
  SupplySharingSettleConfirm: lazyScreen(load, 'SupplySharingSettleConfirm', '结算确认', ['waybillIds']),
  SupplySharingPaymentView: lazyScreen(load, 'SupplySharingPaymentView', '查看付款凭证', ['id']),
  SupplySharingServiceChargeDetailList: lazyScreen(load, 'SupplySharingServiceChargeDetailList', '服务费详情'),
  SupplySharingServiceChargeList: lazyScreen(load, 'SupplySharingServiceChargeList', '服务费结算账单'),
  SupplySharingServiceChargeSettle: lazyScreen(load, 'SupplySharingServiceChargeSettle', '服务费结算'),
  SupplySharingServiceChargeSingle: lazyScreen(load, 'SupplySharingServiceChargeSingle', '服务费详情', ['id']),
};
