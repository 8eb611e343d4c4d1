import { lazyScreen, type NoParams } from '@/app/navigation';

import type { AuditListRoute } from './audit';
import type { Device } from './devices';
import type { DriverPapers } from './driverPapers';
import type { FleetDriver, FleetVehicle } from './fleet';
import type { Policy } from './insurance';
import type { SubmittedVehicle } from './licences';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` is false on a page above another home. */
    CarManagerMain: { isTab?: boolean };
    CarManagerCarManagement: NoParams;
    /** `type` is the kind of vehicle whose papers are shown: 1 tractor, 2 trailer, 3 whole vehicle. */
    CarManagerCarDetail: { data: FleetVehicle; type?: number };
    CarManagerInsuranceDetail: { params: Policy };
    CarManagerShowPdf: { queryParams: { pdfUrl: string; title?: string } };
    CarManagerCarConfiguration: { detail: FleetVehicle };
    CarManagerVehicleAuditList: NoParams;
    CarManagerVehicleAuditDetail: { id: string };
    VehicleAuditSuccess: { carId: string; data: SubmittedVehicle };

    CarManagerCapacityList: NoParams;
    CarManagerTransportationCapacityDetail: { item: FleetVehicle };
    CarManagerCarManagementEdit: { data: FleetVehicle };

    CarManagerDeviceList: NoParams;
    /** Without `detail` it adds a device. */
    CarManagerDeviceAddandEdit: { detail?: Device };
    CarManagerCarNoPosition: { carListNoAddress: { carNo?: string }[] };

    CarManagerDriverManagement: NoParams;
    CarManagerAddDriver: NoParams;
    CarManagerDriverDetail: { data: FleetDriver };
    CarManagerDocumentsInsurance: { driverId: string };
    CarManagerDocumentsUpdate: { certiData: DriverPapers };
    CarManagerDriverReviewList: NoParams;
    CarManagerDriverReviewDetail: { id: string };
    CarManagerDriverReviewSuccess: { id: string };
    /** Refuses a driver or a vehicle, by the list that it returns to. */
    CarManagerDriverReviewRefuse: { id: string; routeFrom: AuditListRoute };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  CarManagerMain: lazyScreen(load, 'CarManagerMain'),
  CarManagerCarManagement: lazyScreen(load, 'CarManagerCarManagement'),
  CarManagerCarDetail: lazyScreen(load, 'CarManagerCarDetail', ['data.id']),
  CarManagerInsuranceDetail: lazyScreen(load, 'CarManagerInsuranceDetail', ['params.id']),
  CarManagerShowPdf: lazyScreen(load, 'CarManagerShowPdf'),
  CarManagerCarConfiguration: lazyScreen(load, 'CarManagerCarConfiguration', '参数配置', ['detail.id']),
  CarManagerVehicleAuditList: lazyScreen(load, 'CarManagerVehicleAuditList', '车辆审核'),
  CarManagerVehicleAuditDetail: lazyScreen(load, 'CarManagerVehicleAuditDetail', '审核详情', ['id']),
  VehicleAuditSuccess: lazyScreen(load, 'VehicleAuditSuccess', '审核通过', ['carId']),
  CarManagerCapacityList: lazyScreen(load, 'CarManagerCapacityList', '运力管理'),
  CarManagerTransportationCapacityDetail: lazyScreen(load, 'CarManagerTransportationCapacityDetail', '运力详情', [
    'item.id',
  ]),
  CarManagerCarManagementEdit: lazyScreen(load, 'CarManagerCarManagementEdit', '绑定司机和挂车', ['data.id']),
  CarManagerDeviceList: lazyScreen(load, 'CarManagerDeviceList'),
  CarManagerDeviceAddandEdit: lazyScreen(load, 'CarManagerDeviceAddandEdit', ['detail.id']),
  CarManagerCarNoPosition: lazyScreen(load, 'CarManagerCarNoPosition', '无定位车辆'),
  CarManagerDriverManagement: lazyScreen(load, 'CarManagerDriverManagement', '司机管理'),
  CarManagerAddDriver: lazyScreen(load, 'CarManagerAddDriver', '新增司机'),
  CarManagerDriverDetail: lazyScreen(load, 'CarManagerDriverDetail', ['data.driverId']),
  CarManagerDocumentsInsurance: lazyScreen(load, 'CarManagerDocumentsInsurance', '司机证件', ['driverId']),
  CarManagerDocumentsUpdate: lazyScreen(load, 'CarManagerDocumentsUpdate', '更新资料', ['certiData.driverId']),
  CarManagerDriverReviewList: lazyScreen(load, 'CarManagerDriverReviewList', '司机审核'),
  CarManagerDriverReviewDetail: lazyScreen(load, 'CarManagerDriverReviewDetail', '审核详情', ['id']),
  CarManagerDriverReviewSuccess: lazyScreen(load, 'CarManagerDriverReviewSuccess', '审核通过', ['id']),
  CarManagerDriverReviewRefuse: lazyScreen(load, 'CarManagerDriverReviewRefuse', '拒绝理由', ['id']),
};
