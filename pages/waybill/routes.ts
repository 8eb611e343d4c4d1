import { lazyScreens, type NoParams } from '@/app/navigation';
import type { DriverWaybill, Opener } from '@/business/waybill';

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
    TrandsportOrderDetail: {
      transportId: string;
      routerFrom?: string;
      /** It is only looked at, whoever opens it. */
      isRecord?: boolean;
      /** What its list says of it, and the detail need not repeat. */
      row?: Pick<DriverWaybill, 'freightDriverPer' | 'oilCardAmountType'>;
    };
    TransportUpdate: { transportId: string; routerFrom?: string };
    ModifyFreight: { transportId: string; routerFrom?: string };
    TransportReview: Receipts;
    TransportReviewEdit: Receipts;
    CheckTheReceipt: { transportId: string; sourceModel?: number };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  TransportOrderMain: {},
  TrandsportOrderDetail: { about: ['transportId'] }, // sic
  TransportUpdate: { title: '改单', about: ['transportId'] },
  ModifyFreight: { title: '改运费信息', about: ['transportId'] },
  TransportReview: { about: ['transportId'] },
  TransportReviewEdit: { about: ['transportId'] },
  CheckTheReceipt: { about: ['transportId'] },
});
