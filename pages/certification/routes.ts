import { lazyScreens, type NoParams, type RouteParams } from '@/app/navigation';

import type { VehicleRecord } from './vehicleRecord';

/** File ids of a driver's documents, as the platform returns them. */
export type DriverDocuments = {
  faceId?: string;
  driverLicencePhotoFrontId?: string;
  frontPhotoId?: string;
  qualificationPhotoFrontId?: string;
  qualificationPhotoBackId?: string;
  isOutDateDriverLicence?: boolean;
  isOutDateQualification?: boolean;
};

type PictureFields = Record<string, string | null | undefined>;
/** The documents of a vehicle and its trailer, as the platform returns them. */
export type VehicleDocuments = {
  car?: PictureFields | null;
  trailer?: PictureFields | null;
  carNo?: string;
  trailerCarNo?: string;
};

/** The page where the user started signing a contract. */
export type ContractOrigin = RouteParams['ContractDetail']['routerFrom'];

/** What the contract service returns for a contract that a company has to fill in. */
type ContractData = { linkUrl?: string; qrCode?: string; state?: number } | null;

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CertiProgressGlobal: NoParams;
    /** "update" renews a certification. */
    IdCardCertif: { type?: 'update' };

    // Drivers
    DriverCer: { data?: DriverDocuments; auditingReason?: string; routerFrom?: string };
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
      carNo?: string;
      trailerCarNo?: string;
      carData?: PictureFields;
      imgData?: VehicleDocuments;
      reson?: string; // sic
      type?: 'update';
      enterpriseId?: string;
      enterpriseName?: string;
    };
    CarCerSubmitted: NoParams;
    CarCerRecordList: NoParams;
    CarAuthRecordList: NoParams;
    CarCerInfoEdit: { carId: string; carNo?: string; trailerNo?: string };
    CarEnterpriseList: { item: VehicleRecord };
    CarCerScanEnterprise: { carNo?: string; carData?: PictureFields };
    DriverVehicleInfo: NoParams;
    DriverAddDriveVehicle: NoParams;

    // Contracts
    CarContract: { data?: VehicleRecord; enterpriseId?: string; routerFrom?: ContractOrigin; type?: string };
    DriverContractQrCode: { data?: ContractData; routerFrom?: ContractOrigin; contractStatus?: number };
    DriverScanH5: { qrCodeString?: string };
    DriverAgreementSign: NoParams;
  }
}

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
