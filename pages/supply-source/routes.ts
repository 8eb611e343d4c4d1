import { lazyScreens } from '@/app/navigation';
import type { SourceRecord } from '@/business/source';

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

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingMain: {},
  SupplySharingSourceDetail: { title: '货源详情', about: ['id'] },
  SupplySharingRushOrder: { about: ['id'] },
  SupplySharingFeedBack: {},
});
