import { lazyScreen, type NoParams, type RouteParams } from '@/app/navigation';

import type { VehicleRecord } from './vehicleRecord';

/** File ids of a driver's papers, as the platform gives them. */
export type DriverPapers = {
  faceId?: string;
  driverLicencePhotoFrontId?: string;
  frontPhotoId?: string;
  qualificationPhotoFrontId?: string;
  qualificationPhotoBackId?: string;
  /** The certificate has run out. */
  isOutDateDriverLicence?: boolean;
  isOutDateQualification?: boolean;
};

type Pictures = Record<string, string | null | undefined>;
/** The papers of a vehicle and its trailer, as the platform gives them. */
export type VehiclePapers = {
  car?: Pictures | null;
  trailer?: Pictures | null;
  carNo?: string;
  trailerCarNo?: string;
};

/** Where the road to a contract has begun. */
export type ContractOrigin = RouteParams['ContractDetail']['routerFrom'];

/** What the contract platform says of a contract that an enterprise has to complete. */
type ContractData = { linkUrl?: string; qrCode?: string; state?: number } | null;

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CertiProgressGlobal: NoParams;
    /** "update" renews a certification. */
    IdCardCertif: { type?: 'update' };

    // The driver
    DriverCer: { data?: DriverPapers; auditingReason?: string; routerFrom?: string };
    FeedBackDriverCer: { status: number; title: string; desc?: string; routerFrom?: string; btnText?: string };
    DriverCerResult: NoParams;
    DriverCerList: NoParams;
    DriverInfo: { driverId?: string };
    FaceInput: NoParams;
    FaceAuth: NoParams;
    UploadFaceResult: { isSuccess: boolean; result?: string };

    // Vehicles
    TruckCert: { type: 'add' | 'view'; data?: VehicleRecord; enterpriseId?: string; routerFrom?: string };
    /** New papers with the plates; `imgData` are those of an earlier application, `reson` why it was refused. */
    Carcer: {
      carNo?: string;
      trailerCarNo?: string;
      carData?: Pictures;
      imgData?: VehiclePapers;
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
    CarCerScanEnterprise: { carNo?: string; carData?: Pictures };
    DriverVehicleInfo: NoParams;
    DriverAddDriveVehicle: NoParams;

    // Contracts
    CarContract: { data?: VehicleRecord; enterpriseId?: string; routerFrom?: ContractOrigin; type?: string };
    DriverContractQrCode: { data?: ContractData; routerFrom?: ContractOrigin; contractStatus?: number };
    DriverScanH5: { qrCodeString?: string };
    DriverAgreementSign: NoParams;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  CertiProgressGlobal: lazyScreen(load, 'CertiProgressGlobal', '认证'),
  IdCardCertif: lazyScreen(load, 'IdCardCertif', '实名认证'),

  DriverCer: lazyScreen(load, 'DriverCer', '司机认证'),
  FeedBackDriverCer: lazyScreen(load, 'FeedBackDriverCer'),
  DriverCerResult: lazyScreen(load, 'DriverCerResult'),
  DriverCerList: lazyScreen(load, 'DriverCerList', '认证记录'),
  DriverInfo: lazyScreen(load, 'DriverInfo', ['driverId']),
  FaceInput: lazyScreen(load, 'FaceInput', '人脸信息录入'),
  FaceAuth: lazyScreen(load, 'FaceInput', '人脸信息'),
  UploadFaceResult: lazyScreen(load, 'UploadFaceResult', '人脸信息录入'),

  TruckCert: lazyScreen(load, 'TruckCert', '车辆认证', ['type', 'data.id']),
  Carcer: lazyScreen(load, 'Carcer', ['carNo', 'imgData.carNo']),
  CarCerSubmitted: lazyScreen(load, 'CarCerSubmitted'),
  CarCerRecordList: lazyScreen(load, 'CarCerRecordList', '认证记录'),
  CarAuthRecordList: lazyScreen(load, 'CarAuthRecordList', '认证记录'),
  CarCerInfoEdit: lazyScreen(load, 'CarCerInfoEdit', '车辆资料', ['carId']),
  CarEnterpriseList: lazyScreen(load, 'CarEnterpriseList', ['item.id']),
  CarCerScanEnterprise: lazyScreen(load, 'CarCerScanEnterprise', '入驻企业', ['carNo']),
  DriverVehicleInfo: lazyScreen(load, 'DriverVehicleInfo'),
  DriverAddDriveVehicle: lazyScreen(load, 'DriverAddDriveVehicle', '新增驾驶车辆'),

  CarContract: lazyScreen(load, 'CarContract', '签订合同', ['data.carId']),
  DriverContractQrCode: lazyScreen(load, 'DriverContractQrCode', '签订车辆运营合同', ['data.linkUrl']),
  DriverScanH5: lazyScreen(load, 'DriverScanH5'),
  DriverAgreementSign: lazyScreen(load, 'DriverAgreementSign', '保密协议签署'),
};
