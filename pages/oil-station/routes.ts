/*
 * Registers the pages for selecting a station, writing off fuel and viewing the records, and
 * declares the types of their params and of the `curStation` event.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';

import type { Site } from './apiTypes';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatformWriteOffForOil: NoParams;
    OilPlatformWriteOffRecord: NoParams;
    AddOilLocale: NoParams;
  }
}

declare module '@/app/events' {
  interface BusEvents {
    curStation: Site;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  OilPlatformWriteOffForOil: {},
  OilPlatformWriteOffRecord: { title: '核销记录' },
  AddOilLocale: { title: '选择加油点' },
});
