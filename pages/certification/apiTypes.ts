import type { RouteParams } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import type { EnumValue } from '@/app/utils';
import type { DriverPhotos, PlatformVehiclePhotos } from '@/business/certificates';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';

import type { VehicleRecord } from './vehicleRecord';

/** File ids of a driver's documents. */
export type DriverDocuments = Omit<DriverPhotos, 'faceImgId'> & { faceId?: string };
/** `licence` or `qua` is 1 if that certificate has expired. */
export type StoredDocuments = DriverDocuments & { licence?: number; qua?: number };
/** The documents that a driver submits for certification. */
export type SubmittedDocuments = DriverPhotos & {
  /** The app does not ask for these two pages. */
  driverLicencePhotoBackId?: string;
  backPhotoId?: string;
  enterpriseId?: string;
};

/** File ids of a vehicle's documents, and the number of its axles. */
export type VehiclePictures = PlatformVehiclePhotos & { axisNumber?: string };
/** The documents of a vehicle and its trailer. */
export type VehicleDocuments = {
  car?: VehiclePictures | null;
  trailer?: VehiclePictures | null;
  carNo?: string;
  trailerCarNo?: string;
};
/** A vehicle that a driver submits for certification. */
export type SubmittedVehicle = {
  enterpriseId?: string;
  carNo?: string;
  /** An empty plate number removes the trailer from the truck. */
  trailerCarNo?: string;
  carPicture: VehiclePictures;
  trailerPicture?: VehiclePictures;
};

type PageRequest = { pageNo: number; pageSize: number };
/** An application for the certification of a driver or a vehicle. */
export type AuditRecord = {
  id: string;
  enterpriseName?: string;
  createTime?: string;
  /** 1 = under review, 2 = approved, 3 = rejected. */
  auditingState?: EnumValue & { value?: number };
  /** Why it was rejected. */
  auditingReason?: string;
};
export type DriverAuditRecord = AuditRecord & { nickName?: string };
export type VehicleAuditRecord = AuditRecord & { carNo?: string; trailerCarNo?: string };

/** A company that a vehicle operates for. If there is no contract number, no contract has been signed yet. */
export type CompanyRelation = { enterpriseId: string; entName?: string; contractNo?: string; updateTime?: string };
/** A vehicle's contract, as the platform has prepared it. */
export type VehicleContract = {
  /** 1 = ready to sign, 2 = the company fills in the contract after scanning a QR code, 4 = the user fills it in. */
  state?: number;
  contractNo?: string;
  /** For state 2. Contains the id of the contract as `bizCode`. */
  linkUrl?: string;
  /** For state 2: a JPEG picture in Base64. */
  qrCode?: string;
} & RouteParams['ConTractPerfect']['data'];

/** A logistics company in search results. */
export type Company = Enterprise & { entName: string };

export type IdCardRequest = { idCardFrontUrl: string; idCardBackUrl: string; userId?: string };
type IdCardResult = {
  /** 0 = verified, 1 = the identity belongs to another account. */
  state?: number;
  /** A message for the user. */
  remark?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'contract.createContract'(request: Pick<VehicleRecord, 'cooperationType' | 'carNo'>): Reply<VehicleContract>;
    'contract.getContractNoByBizId'(request: { bizId?: string }): Reply<VehicleContract>;
    /** Returns whether the current company offers contracts that are signed in the app. */
    'contract.isOpenEnterpriseAnxinSign'(request: Pick<VehicleRecord, 'cooperationType'>): Reply<boolean>;
    'fleet.getDriverCertInfoInvalid'(request?: NoFields): Reply<StoredDocuments>;
    'supply.addCar'(request: SubmittedVehicle): Reply;
    /** `url` is the file id of the photo. */
    'supply.addDriverFace'(request: { url: string }): Reply;
    'supply.deleteCar'(request: { carId?: string }): Reply;
    'supply.deleteCustCar'(request: Pick<DrivenVehicle, 'carNo' | 'enterpriseId'>): Reply;
    'supply.driverCer'(request: SubmittedDocuments): Reply;
    'supply.getCarAuditingLogs'(request: PageRequest): Reply<{ list?: VehicleAuditRecord[] }>;
    /** `carId` is the `id` of an application in `getCarAuditingLogs`. */
    'supply.getCarAuditingPicture'(request: { carId: string }): Reply<VehicleDocuments>;
    'supply.getCarOperationRelas'(request: { carId?: string }): Reply<CompanyRelation[]>;
    'supply.getCarPictureByCarId'(request: { carId: string }): Reply<VehicleDocuments>;
    /** Returns no data if the platform does not know the vehicle. */
    'supply.getCarPictureByCarNo'(request: { carNo: string }): Reply<VehiclePictures>;
    'supply.getCarProgress'(request: { carId?: string }): Reply<VehicleRecord>;
    /** `id` is the `id` of an application in `getCertLogs`. */
    'supply.getCertLogInfo'(request: { id: string }): Reply<DriverDocuments>;
    'supply.getCertLogs'(request: PageRequest & { entId: string }): Reply<{ list?: DriverAuditRecord[] }>;
    'supply.getDriverAllCertInfo'(): Reply<DriverDocuments>;
    /** Returns the logistics companies whose names contain the text. */
    'supply.getLegal'(request: { entName: string }): Reply<Company[]>;
    /** Returns the driver's vehicles. With `sourceId`, only those that this cargo source allows. */
    'supply.myCarList'(request: { sourceId?: string }): Reply<DrivenVehicle[]>;
    'user.certificatUser'(request: IdCardRequest): Reply<IdCardResult>;
  }
}
