import { lazyScreens } from '@/app/navigation';
import type { SourceRecord } from '@/business/source';

/** Who is viewing a source: a company that transports its cargo, or the company that published it. */
type CompanyRole = 'Carriage' | 'Publish';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    SupplySharingMyCarriage: NoParams;
    /** If `cur` is 1, the page opens on the waybills tab. `status` limits the waybills to certain states. */
    SupplySharingSourceAndCarriageDetail: {
      id: string;
      cur?: number;
      routerFrom?: CompanyRole;
      status?: readonly number[];
      orderId?: string;
      waybillNum?: number;
    };
    SupplySharingWayOrderDetail: { id: string };
    /** These two pages are tabs, but have a back button if they are opened from elsewhere. */
    SupplySharingSourceWaybillOrder: { isTab?: boolean };
    SupplySharingPublishSourceSummary: { isTab?: boolean };
    CarriageSourceSummary: NoParams;
    CarriageSourceSummarySingle: { orderSourceId: string; item: SourceRecord; routerFrom?: CompanyRole };
    TotalMore: NoParams;
    TotalMoreSource: NoParams;
    SupplySharingMyCapacity: NoParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingMyCarriage: {},
  SupplySharingSourceAndCarriageDetail: { idParams: ['id'] },
  SupplySharingWayOrderDetail: { idParams: ['id'] },
  SupplySharingSourceWaybillOrder: {},
  SupplySharingPublishSourceSummary: {},
  CarriageSourceSummary: {},
  CarriageSourceSummarySingle: { idParams: ['orderSourceId'] },
  TotalMore: { title: '更多统计' },
  TotalMoreSource: { title: '更多统计' },
  SupplySharingMyCapacity: {},
});
