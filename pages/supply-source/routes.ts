/*
 * Declares the parameters of this folder's pages and registers their screens, which are loaded
 * through a dynamic import.
 */
import { lazyScreens } from '@/app/navigation';
import type { SourceRecord } from '@/business/source';

/**
 * Merges these pages into the app's shared `RouteParams` interface, so their names and parameters
 * are type-checked together with those of other folders.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` is set by the home page that shows this page as a tab. */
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
  SupplySharingSourceDetail: { title: '货源详情', idParams: ['id'] },
  SupplySharingRushOrder: { idParams: ['id'] },
  SupplySharingFeedBack: {},
});
