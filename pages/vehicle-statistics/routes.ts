import { lazyScreen, type NoParams } from '@/app/navigation';

import type { Period, Trip, VehicleStatistics } from './trips';

type OneVehicle = Period & { item: VehicleStatistics };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    VehicleOperationStatistics: NoParams;
    VehOilDetail: OneVehicle;
    VehOilMinDetail: { item: Trip };
    VehIncomeDetail: OneVehicle;
    VehMinIncomeDetail: { item: Trip };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  VehicleOperationStatistics: lazyScreen(load, 'VehicleOperationStatistics'),
  VehOilDetail: lazyScreen(load, 'VehOilDetail', ['item.carNo']),
  VehOilMinDetail: lazyScreen(load, 'VehOilMinDetail', '用油明细', ['item.costWaybillGroupId', 'item.transportId']),
  VehIncomeDetail: lazyScreen(load, 'VehIncomeDetail', ['item.carNo']),
  VehMinIncomeDetail: lazyScreen(load, 'VehMinIncomeDetail', '成本明细', [
    'item.costWaybillGroupId',
    'item.transportId',
  ]),
};
