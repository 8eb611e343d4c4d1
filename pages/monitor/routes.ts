import { lazyScreens, type NoParams } from '@/app/navigation';
import type { VehicleStop } from '@/business/tracking/apiTypes';

import type { MonitorRecord } from './monitored';
import type { DocumentKind } from './vehicleDocuments';

type PlateParams = { carNo: string };
type VehicleParams = { carId: string; carNo: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` is true if the page is a tab. If the page was opened from a menu, it has a back button. */
    CarMonitorTab: { isTab?: boolean };
    CarManagerMyCarServer: NoParams;
    CarManagerApplyOpenServer: VehicleParams;
    CarManagerMonitorSearchServer: NoParams;
    /** `enterpriseId` is needed for a carrier's vehicle. */
    CarManagerListMonitorDetailServer: PlateParams & { enterpriseId?: string };
    CarManagerMonitorDetail: PlateParams;

    CarManagerRunningReportServer: PlateParams;
    CarManagerCarReport: PlateParams;
    CarManagerParkingRemind: PlateParams;
    CarManagerCarWaybill: PlateParams;
    CarManagerHistoricalWaybillServer: PlateParams;
    CarManagerParkingDetail: PlateParams & { startDate?: string; endDate?: string; transportId?: string };
    CarManagerMapViewPoint: PlateParams & { detail: VehicleStop };
    /** The track of one day. `date` has the format "YYYY-MM-DD". */
    CarManagerMapView: PlateParams & { date: string };
    /** The track of a vehicle, or of one of its waybills. */
    CarManagerMapViewLine: PlateParams & { transportId?: string; detail?: MonitorRecord };

    CarManagerAddCarServer: NoParams;
    CarManagerCarInfoServer: VehicleParams;
    CarManagerDrivingLicenseEditServer: {
      carId: string;
      /** Shown above the photos. Omitted if `title` is the plate. */
      carNo?: string;
      licenseType: DocumentKind;
      title: string;
      routeFrom: 'CarManagerMyCarServer' | 'CarManagerRemindServer';
    };
    CarManagerSubmitNoticeServer: NoParams;
    CarEditImage: { carId: string; carNo?: string };
    CarManagerRemindServer: NoParams;
    CarManagerOffLineServer: NoParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  CarMonitorTab: {},
  CarManagerMyCarServer: {},
  CarManagerApplyOpenServer: { idParams: ['carId'] },
  CarManagerMonitorSearchServer: {},
  CarManagerListMonitorDetailServer: { idParams: ['carNo'] },
  CarManagerMonitorDetail: { idParams: ['carNo'] },

  CarManagerRunningReportServer: { idParams: ['carNo'] },
  CarManagerCarReport: { idParams: ['carNo'] },
  CarManagerParkingRemind: { title: '停车提醒', idParams: ['carNo'] },
  CarManagerCarWaybill: { idParams: ['carNo'] },
  CarManagerHistoricalWaybillServer: { title: '历史运单', idParams: ['carNo'] },
  CarManagerParkingDetail: { idParams: ['carNo', 'transportId'] },
  CarManagerMapViewPoint: { idParams: ['carNo', 'detail.parkingStartDate'] },
  CarManagerMapView: { idParams: ['carNo', 'date'] },
  CarManagerMapViewLine: { idParams: ['carNo', 'transportId'] },

  CarManagerAddCarServer: { title: '添加车辆' },
  CarManagerCarInfoServer: { idParams: ['carId'] },
  CarManagerDrivingLicenseEditServer: { idParams: ['carId', 'licenseType'] },
  CarManagerSubmitNoticeServer: {},
  CarEditImage: { title: '更新证件', idParams: ['carId'] },
  CarManagerRemindServer: { title: '证件提醒' },
  CarManagerOffLineServer: { title: '离线通知' },
});
