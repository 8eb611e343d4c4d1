import { lazyScreen, type NoParams } from '@/app/navigation';

import type { Site } from './AddOilLocale';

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

const load = () => import('./screens');

export const routes = {
  OilPlatformWriteOffForOil: lazyScreen(load, 'OilPlatformWriteOffForOil'),
  OilPlatformWriteOffRecord: lazyScreen(load, 'OilPlatformWriteOffRecord', '核销记录'),
  AddOilLocale: lazyScreen(load, 'AddOilLocale', '选择加油点'),
};
