import { lazyScreen, type NoParams } from '@/app/navigation';

import type { VehicleRecord } from './VehicleInfo';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverMain: NoParams;
    /** Without a record the driver has no vehicle yet. */
    VehicleInfo: { infoData?: VehicleRecord };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  DriverMain: lazyScreen(load, 'DriverMain'),
  VehicleInfo: lazyScreen(load, 'VehicleInfo', '车辆信息'),
};
