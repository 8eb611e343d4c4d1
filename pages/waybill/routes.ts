import { lazyScreens, type NoParams } from '@/app/navigation';
import type { DriverWaybill, OpenerRoute, WaybillLabel } from '@/business/waybill';

type ReceiptParams = WaybillLabel & {
  transportId: string;
  /** 1 = review the receipts, 2 = view them. */
  type: number;
  freightUnit?: string | null;
  /** The page from which `TransportReview` was opened. It determines who reviews the receipts. */
  routerFrom: OpenerRoute;
  /** "edit" allows changes to receipts that were already reviewed. */
  enterType?: string;
};

declare module '@/app/navigation/routes' {
  interface RouteParams {
    TransportOrderMain: NoParams;
    TrandsportOrderDetail: {
      transportId: string;
      routerFrom?: string;
      /** Whether the waybill can only be viewed, even by its dispatcher. */
      isRecord?: boolean;
      /** Fields from the list that the details may lack. */
      row?: Pick<DriverWaybill, 'freightDriverPer' | 'oilCardAmountType' | 'createTime'>;
    };
    TransportUpdate: WaybillLabel & { transportId: string; routerFrom?: string };
    ModifyFreight: WaybillLabel & { transportId: string; routerFrom?: string };
    TransportReview: ReceiptParams;
    TransportReviewEdit: ReceiptParams;
    CheckTheReceipt: { transportId: string; sourceModel?: number };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  TransportOrderMain: {},
  TrandsportOrderDetail: { idParams: ['transportId'] }, // sic
  TransportUpdate: { title: '改单', idParams: ['transportId'] },
  ModifyFreight: { title: '改运费信息', idParams: ['transportId'] },
  TransportReview: { idParams: ['transportId'] },
  TransportReviewEdit: { idParams: ['transportId'] },
  CheckTheReceipt: { idParams: ['transportId'] },
});
