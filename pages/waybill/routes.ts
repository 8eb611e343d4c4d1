import { lazyScreen, type NoParams } from '@/app/navigation';
import type { Opener } from '@/common/waybill';

type Receipts = {
  transportId: string;
  /** 1 reviews the receipts, 2 shows them. */
  type: number;
  freightUnit?: string | number;
  /** It decides who reviews. */
  routerFrom: Opener;
  /** "edit" lets receipts be changed that were reviewed before. */
  enterType?: string;
};

declare module '@/app/navigation/routes' {
  interface RouteParams {
    TransportOrderMain: NoParams;
    /** With `isRecord` it is only looked at, whoever opens it. */
    TrandsportOrderDetail: { transportId: string; routerFrom?: string; isRecord?: boolean };
    TransportUpdate: { transportId: string; routerFrom?: string };
    ModifyFreight: { transportId: string; routerFrom?: string };
    TransportReview: Receipts;
    TransportReviewEdit: Receipts;
    CheckTheReceipt: { transportId: string; sourceModel?: number };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  TransportOrderMain: lazyScreen(load, 'TransportOrderMain'),
  TrandsportOrderDetail: lazyScreen(load, 'TrandsportOrderDetail', ['transportId']), // sic
  TransportUpdate: lazyScreen(load, 'TransportUpdate', '改单', ['transportId']),
  ModifyFreight: lazyScreen(load, 'ModifyFreight', '改运费信息', ['transportId']),
  TransportReview: lazyScreen(load, 'TransportReview', ['transportId']),
  TransportReviewEdit: lazyScreen(load, 'TransportReviewEdit', ['transportId']),
  CheckTheReceipt: lazyScreen(load, 'CheckTheReceipt', ['transportId']),
};
