/*
 * Declares the parameters of the fleet pages and registers the pages themselves. The types are
 * merged into the app's `RouteParams`, while `routes` repeats the same names with a title and the
 * paths of identifying parameters. The page modules sit behind a dynamic import, so loading this
 * module does not load them. A new page needs an entry in both places.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';

import type { AuditListRoute } from './audit';
import type { Device } from './devices';
import type { DriverDocumentParams } from './driverDocuments';
import type { FleetDriver, FleetVehicle } from './fleet';
import type { Policy } from './insurance';
import type { SubmittedVehicle } from './licences';

/**
 * Interface merging adds these to the routes declared elsewhere. A name that another declaration
 * uses with a different type does not compile.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` is false if the page was opened from another role's home page. The page then has a back button. */
    CarManagerMain: { isTab?: boolean };
    CarManagerCarManagement: NoParams;
    /** `type` is the kind of vehicle whose documents are shown: 1 = tractor, 2 = trailer, 3 = rigid truck. */
    CarManagerCarDetail: { data: FleetVehicle; type?: number };
    /**
     * The policy is nested under `params`, hence the path `params.id` below. `VehicleInsurance`
     * passes it in that form.
     */
    CarManagerInsuranceDetail: { params: Policy };
    CarManagerShowPdf: { queryParams: { pdfUrl: string; title?: string } };
    CarManagerCarConfiguration: { detail: FleetVehicle };
    CarManagerVehicleAuditList: NoParams;
    CarManagerVehicleAuditDetail: { id: string };
    VehicleAuditSuccess: { carId: string; data: SubmittedVehicle };

    CarManagerCapacityList: NoParams;
    /**
     * Vehicles travel as `item` here but as `data` or `detail` on other pages, so parameters
     * cannot be handed from one page to another unchanged.
     */
    CarManagerTransportationCapacityDetail: { item: FleetVehicle };
    CarManagerCarManagementEdit: { data: FleetVehicle };

    CarManagerDeviceList: NoParams;
    /** Adds a new device if there is no `detail`. */
    CarManagerDeviceAddandEdit: { detail?: Device };
    /**
     * An entry may lack `carNo`, so the page must cope with vehicles that have no plate.
     */
    CarManagerCarNoPosition: { carListNoAddress: { carNo?: string }[] };

    CarManagerDriverManagement: NoParams;
    CarManagerAddDriver: NoParams;
    CarManagerDriverDetail: { data: FleetDriver };
    CarManagerDocumentsInsurance: { driverId: string };
    CarManagerDocumentsUpdate: { certiData: DriverDocumentParams };
    CarManagerDriverReviewList: NoParams;
    CarManagerDriverReviewDetail: { id: string };
    CarManagerDriverReviewSuccess: { id: string };
    /** `routeFrom` is the list to return to. It also determines whether a driver or a vehicle is rejected. */
    CarManagerDriverReviewRefuse: { id: string; routeFrom: AuditListRoute };
  }
}

/**
 * Each path in `idParams` follows the parameter's shape above: drivers are found under
 * `data.driverId`, vehicles under `data.id`. Renaming a parameter means changing its path too. For
 * a new device `detail` is absent, so `detail.id` leads to no value.
 */
export const routes = lazyScreens(() => import('./screens'), {
  CarManagerMain: {},
  CarManagerCarManagement: {},
  CarManagerCarDetail: { idParams: ['data.id'] },
  CarManagerInsuranceDetail: { idParams: ['params.id'] },
  CarManagerShowPdf: {},
  CarManagerCarConfiguration: { title: '参数配置', idParams: ['detail.id'] },
  CarManagerVehicleAuditList: { title: '车辆审核' },
  CarManagerVehicleAuditDetail: { title: '审核详情', idParams: ['id'] },
  VehicleAuditSuccess: { title: '审核通过', idParams: ['carId'] },
  CarManagerCapacityList: { title: '运力管理' },
  CarManagerTransportationCapacityDetail: { title: '运力详情', idParams: ['item.id'] },
  CarManagerCarManagementEdit: { title: '绑定司机和挂车', idParams: ['data.id'] },
  CarManagerDeviceList: {},
  CarManagerDeviceAddandEdit: { idParams: ['detail.id'] },
  CarManagerCarNoPosition: { title: '无定位车辆' },
  CarManagerDriverManagement: { title: '司机管理' },
  CarManagerAddDriver: { title: '新增司机' },
  CarManagerDriverDetail: { idParams: ['data.driverId'] },
  CarManagerDocumentsInsurance: { title: '司机证件', idParams: ['driverId'] },
  CarManagerDocumentsUpdate: { title: '更新资料', idParams: ['certiData.driverId'] },
  CarManagerDriverReviewList: { title: '司机审核' },
  CarManagerDriverReviewDetail: { title: '审核详情', idParams: ['id'] },
  CarManagerDriverReviewSuccess: { title: '审核通过', idParams: ['id'] },
  CarManagerDriverReviewRefuse: { title: '拒绝理由', idParams: ['id'] },
});
