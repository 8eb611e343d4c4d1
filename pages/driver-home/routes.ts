import { lazyScreens, type NoParams } from '@/app/navigation';

import type { VehicleRecord } from './VehicleInfo';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverMain: NoParams;
    /** `infoData` is undefined if the driver has no vehicle yet. */
    VehicleInfo: { infoData?: VehicleRecord };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DriverMain: {},
  VehicleInfo: { title: '车辆信息' },
});
