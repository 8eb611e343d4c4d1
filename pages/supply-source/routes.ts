import { lazyScreen } from '@/app/navigation';
import type { SourceRecord } from '@/common/source';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` comes from the home that shows it. */
    SupplySharingMain: { isTab?: boolean };
    SupplySharingSourceDetail: { id?: string };
    SupplySharingRushOrder: {
      id: string;
      startCity: string;
      endCity: string;
      item: SourceRecord;
      assignType?: SourceRecord['assignType'];
    };
    SupplySharingFeedBack: { status: boolean; title: string; desc: string };
  }
}

const load = () => import('./screens');

export const routes = {
  SupplySharingMain: lazyScreen(load, 'SupplySharingMain'),
  SupplySharingSourceDetail: lazyScreen(load, 'SupplySharingSourceDetail', '货源详情', ['id']),
  SupplySharingRushOrder: lazyScreen(load, 'SupplySharingRushOrder', ['id']),
  SupplySharingFeedBack: lazyScreen(load, 'SupplySharingFeedBack'),
};
