import { lazyScreen } from '@/app/navigation';
import type { SourceRecord } from '@/common/source';

/** Whose eyes look at a source: those of the company that carries it, or of the one that published it. */
type Side = 'Carriage' | 'Publish';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    SupplySharingMyCarriage: NoParams;
    /** `cur` 1 begins with the waybills, `status` narrows them to some states. */
    SupplySharingSourceAndCarriageDetail: {
      id: string;
      cur?: number;
      routerFrom?: Side;
      status?: readonly number[];
      orderId?: string;
      waybillNum?: number;
    };
    SupplySharingWayOrderDetail: { id: string };
    /** Tabs; opened from elsewhere they have a way back. */
    SupplySharingSourceWaybillOrder: { isTab?: boolean };
    SupplySharingPublishSourceSummary: { isTab?: boolean };
    CarriageSourceSummary: NoParams;
    CarriageSourceSummarySingle: { orderSourceId: string; item: SourceRecord; routerFrom?: Side };
    TotalMore: NoParams;
    TotalMoreSource: NoParams;
    SupplySharingMyCapacity: NoParams;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  SupplySharingMyCarriage: lazyScreen(load, 'SupplySharingMyCarriage'),
  SupplySharingSourceAndCarriageDetail: lazyScreen(load, 'SupplySharingSourceAndCarriageDetail', ['id']),
  SupplySharingWayOrderDetail: lazyScreen(load, 'SupplySharingWayOrderDetail', ['id']),
  SupplySharingSourceWaybillOrder: lazyScreen(load, 'SupplySharingSourceWaybillOrder'),
  SupplySharingPublishSourceSummary: lazyScreen(load, 'SupplySharingPublishSourceSummary'),
  CarriageSourceSummary: lazyScreen(load, 'CarriageSourceSummary'),
  CarriageSourceSummarySingle: lazyScreen(load, 'CarriageSourceSummarySingle', ['orderSourceId']),
  TotalMore: lazyScreen(load, 'TotalMore', '更多统计'),
  TotalMoreSource: lazyScreen(load, 'TotalMoreSource', '更多统计'),
  SupplySharingMyCapacity: lazyScreen(load, 'SupplySharingMyCapacity'),
};
