import { lazyScreen, type NoParams } from '@/app/navigation';

import type { MonitorRecord } from './monitored';
import type { PaperKind } from './papers';
import type { Parking } from './track';

type OneVehicle = { carNo: string };
type OneCar = { carId: string; carNo: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** A tab; opened from a menu it has a way back. */
    CarMonitorTab: { isTab?: boolean };
    CarManagerMyCarServer: NoParams;
    CarManagerApplyOpenServer: OneCar;
    CarManagerMonitorSearchServer: NoParams;
    /** A carrier's vehicle is asked for with its enterprise. */
    CarManagerListMonitorDetailServer: OneVehicle & { enterpriseId?: string };
    CarManagerMonitorDetail: OneVehicle;

    CarManagerRunningReportServer: OneVehicle;
    CarManagerCarReport: OneVehicle;
    CarManagerParkingRemind: OneVehicle;
    CarManagerCarWaybill: OneVehicle;
    CarManagerHistoricalWaybillServer: OneVehicle;
    CarManagerParkingDetail: OneVehicle & { startDate?: string; endDate?: string; transportId?: string };
    CarManagerMapViewPoint: OneVehicle & { detail: Parking };
    /** The track of one day, "YYYY-MM-DD". */
    CarManagerMapView: OneVehicle & { date: string };
    /** The track of a vehicle, or of one of its waybills. */
    CarManagerMapViewLine: OneVehicle & { transportId?: string; detail?: MonitorRecord };

    CarManagerAddCarServer: NoParams;
    CarManagerCarInfoServer: OneCar;
    CarManagerDrivingLicenseEditServer: {
      carId: string;
      licenseType: PaperKind;
      title: string;
      routeFrom: 'CarManagerMyCarServer' | 'CarManagerRemindServer';
    };
    CarManagerSubmitNoticeServer: NoParams;
    CarEditImage: { carId: string };
    CarManagerRemindServer: NoParams;
    CarManagerOffLineServer: NoParams;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  CarMonitorTab: lazyScreen(load, 'CarMonitorTab'),
  CarManagerMyCarServer: lazyScreen(load, 'CarManagerMyCarServer'),
  CarManagerApplyOpenServer: lazyScreen(load, 'CarManagerApplyOpenServer', ['carId']),
  CarManagerMonitorSearchServer: lazyScreen(load, 'CarManagerMonitorSearchServer'),
  CarManagerListMonitorDetailServer: lazyScreen(load, 'CarManagerListMonitorDetailServer', ['carNo']),
  CarManagerMonitorDetail: lazyScreen(load, 'CarManagerMonitorDetail', ['carNo']),

  CarManagerRunningReportServer: lazyScreen(load, 'CarManagerRunningReportServer', ['carNo']),
  CarManagerCarReport: lazyScreen(load, 'CarManagerCarReport', ['carNo']),
  CarManagerParkingRemind: lazyScreen(load, 'CarManagerParkingRemind', '停车提醒', ['carNo']),
  CarManagerCarWaybill: lazyScreen(load, 'CarManagerCarWaybill', ['carNo']),
  CarManagerHistoricalWaybillServer: lazyScreen(load, 'CarManagerHistoricalWaybillServer', '历史运单', ['carNo']),
  CarManagerParkingDetail: lazyScreen(load, 'CarManagerParkingDetail', ['carNo', 'transportId']),
  CarManagerMapViewPoint: lazyScreen(load, 'CarManagerMapViewPoint', ['carNo', 'detail.parkingStartDate']),
  CarManagerMapView: lazyScreen(load, 'CarManagerMapView', ['carNo', 'date']),
  CarManagerMapViewLine: lazyScreen(load, 'CarManagerMapViewLine', ['carNo', 'transportId']),

  CarManagerAddCarServer: lazyScreen(load, 'CarManagerAddCarServer', '添加车辆'),
  CarManagerCarInfoServer: lazyScreen(load, 'CarManagerCarInfoServer', ['carId']),
  CarManagerDrivingLicenseEditServer: lazyScreen(load, 'CarManagerDrivingLicenseEditServer', ['carId', 'licenseType']),
  CarManagerSubmitNoticeServer: lazyScreen(load, 'CarManagerSubmitNoticeServer'),
  CarEditImage: lazyScreen(load, 'CarEditImage', '更新证件', ['carId']),
  CarManagerRemindServer: lazyScreen(load, 'CarManagerRemindServer', '证件提醒'),
  CarManagerOffLineServer: lazyScreen(load, 'CarManagerOffLineServer', '离线通知'),
};
