/*
 * Declares the certification pages twice: once as types, which say what params each page takes,
 * and once as values, which give titles and identifying params. The types are merged into the
 * app's shared `RouteParams`, so navigation calls elsewhere can be checked against them. A page
 * has to be added in both places, under the same name.
 */
import { lazyScreens, type NoParams, type RouteParams } from '@/app/navigation';

import type { DriverDocuments, VehicleContract, VehicleDocuments, VehiclePictures } from './apiTypes';
import type { VehicleRecord } from './vehicleRecord';

/** Which of the driver's documents have expired. */
type ExpiryFlags = { isOutDateDriverLicence?: boolean; isOutDateQualification?: boolean };

/** The page where the user started signing a contract. */
export type ContractOrigin = RouteParams['ContractDetail']['routerFrom'];

/**
 * Interface merging adds these members to those declared elsewhere, such as `ContractDetail`,
 * which `ContractOrigin` reads. It exists only for the compiler, so params are not checked at run
 * time.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    CertiProgressGlobal: NoParams;
    /** "update" renews a certification. */
    IdCardCertif: { type?: 'update' };

    // Drivers
    DriverCer: { data?: DriverDocuments & ExpiryFlags; auditingReason?: string; routerFrom?: string };
    FeedBackDriverCer: { status: number; title: string; desc?: string; routerFrom?: string; btnText?: string };
    DriverCerResult: NoParams;
    DriverCerList: NoParams;
    DriverInfo: { driverId?: string };
    FaceInput: NoParams;
    FaceAuth: NoParams;
    UploadFaceResult: { isSuccess: boolean; result?: string };

    // Vehicles
    TruckCert: { type: 'add' | 'view'; data?: VehicleRecord; enterpriseId?: string; routerFrom?: string };
    /**
     * Asks for a vehicle's documents. If there was an earlier application, `imgData` has its documents, and `reson` the
     * reason why it was rejected.
     */
    Carcer: {
      /**
       * All params are optional, so the page must cope with having neither a plate number nor
       * earlier documents.
       */
      carNo?: string;
      trailerCarNo?: string;
      carData?: VehiclePictures;
      imgData?: VehicleDocuments;
      reson?: string; // sic
      type?: 'update';
      enterpriseId?: string;
      enterpriseName?: string;
    };
    CarCerSubmitted: NoParams;
    CarCerRecordList: NoParams;
    CarAuthRecordList: NoParams;
    /**
     * `carId` is required because it alone identifies the page; the plates are optional extras,
     * which `DriveVehicleCard` passes along.
     */
    CarCerInfoEdit: { carId: string; carNo?: string; trailerNo?: string };
    CarEnterpriseList: { item: VehicleRecord };
    CarCerScanEnterprise: { carNo?: string; carData?: VehiclePictures };
    DriverVehicleInfo: NoParams;
    DriverAddDriveVehicle: NoParams;

    // Contracts
    CarContract: { data?: VehicleRecord; enterpriseId?: string; routerFrom?: ContractOrigin; type?: string };
    /**
     * `data` may be null as well as absent, so check for both before reading the link.
     */
    DriverContractQrCode: { data?: VehicleContract | null; routerFrom?: ContractOrigin; contractStatus?: number };
    DriverScanH5: { qrCodeString?: string };
    DriverAgreementSign: NoParams;
  }
}

/**
 * The import sits inside a function, so loading this module does not by itself load the screens. A
 * dot in `idParams` reaches into a nested object: `data.id` stands for `params.data.id`. `Carcer`
 * lists two paths, because its plate number may come directly or within the earlier documents.
 */
export const routes = lazyScreens(() => import('./screens'), {
  CertiProgressGlobal: { title: '认证' },
  IdCardCertif: { title: '实名认证' },

  DriverCer: { title: '司机认证' },
  FeedBackDriverCer: {},
  DriverCerResult: {},
  DriverCerList: { title: '认证记录' },
  DriverInfo: { idParams: ['driverId'] },
  FaceInput: { title: '人脸信息录入' },
  FaceAuth: { title: '人脸信息' },
  UploadFaceResult: { title: '人脸信息录入' },

  TruckCert: { title: '车辆认证', idParams: ['type', 'data.id'] },
  Carcer: { idParams: ['carNo', 'imgData.carNo'] },
  CarCerSubmitted: {},
  CarCerRecordList: { title: '认证记录' },
  CarAuthRecordList: { title: '认证记录' },
  CarCerInfoEdit: { title: '车辆资料', idParams: ['carId'] },
  CarEnterpriseList: { idParams: ['item.id'] },
  CarCerScanEnterprise: { title: '入驻企业', idParams: ['carNo'] },
  DriverVehicleInfo: {},
  DriverAddDriveVehicle: { title: '新增驾驶车辆' },

  CarContract: { title: '签订合同', idParams: ['data.carId'] },
  DriverContractQrCode: { title: '签订车辆运营合同', idParams: ['data.linkUrl'] },
  DriverScanH5: {},
  DriverAgreementSign: { title: '保密协议签署' },
});
