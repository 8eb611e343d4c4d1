/*
 * Declares the parameters of the vehicle statistics pages and registers the pages for lazy
 * loading.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';

import type { Period, Trip, VehicleStatistics } from './trips';

type VehicleParams = Period & { item: VehicleStatistics };

/**
 * Merges these entries into the app's own RouteParams interface. The names must match the keys
 * passed to lazyScreens below.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    VehicleOperationStatistics: NoParams;
    VehOilDetail: VehicleParams;
    VehOilMinDetail: { item: Trip };
    VehIncomeDetail: VehicleParams;
    VehMinIncomeDetail: { item: Trip };
  }
}

/**
 * The pages share one dynamic import, so loading one loads the module of all.
 */
export const routes = lazyScreens(() => import('./screens'), {
  VehicleOperationStatistics: {},
  VehOilDetail: { idParams: ['item.carNo'] },
  VehOilMinDetail: { title: '用油明细', idParams: ['item.costWaybillGroupId', 'item.transportId'] },
  VehIncomeDetail: { idParams: ['item.carNo'] },
  VehMinIncomeDetail: { title: '成本明细', idParams: ['item.costWaybillGroupId', 'item.transportId'] },
});
