import type { EnumValue } from '@/app/utils';

import type { Device } from './devices';
import type { DriverDocumentKey, StoredDocuments } from './driverDocuments';
import type { ChangeResult, FleetDriver, FleetVehicle, VehicleTag } from './fleet';
import type { Policy } from './insurance';
import type { Licence, SubmittedVehicle } from './licences';
import type { DriverIdentity } from './newDriver';

type NamedItem = { name: string };
type DictionaryEntry = { label: string; value: string };

/** The documents of a tractor or a rigid truck (`car`), and those of a trailer. */
export type TractorAndTrailer<Documents> = { car?: Documents; tarcar?: Documents }; // sic
export type Plates = { carNo?: string; trailerNo?: string };
/** `licenseStatus` is 1 if the licence has expired. */
type VehicleLicence = Licence & { licenseStatus?: number };
type RoadPermit = {
  transportionPhotoFrontId?: string; // sic
  transportionPhotoBackId?: string; // sic
  /** The second page. */
  frontPhotoId?: string;
  backPhotoId?: string;
  /** 1 if the permit has expired. */
  transportStatus?: number;
};
type PolicyDetail = {
  /** The VIN again. */
  vehicleNo?: string;
  vin?: string;
  carNo?: string;
  /** 1 = a tractor, 2 = a trailer, anything else = a rigid truck. */
  carType?: number;
  /** Comma-separated file ids of photos. `frontPdfId` contains those of PDF documents. */
  frontPhoneId?: string; // sic
  frontPdfId?: string;
};

/** A tractor with its trailer and drivers. */
type VehicleBindings = {
  id: string;
  carNo?: string;
  /** The group to which the tractor belongs. */
  name?: string;
  carNum?: string;
  carType?: string;
  trailerNo?: string;
  /** The group to which the trailer belongs. */
  trailerFleetName?: string;
  drivers?: BoundDriver[] | null;
};
export type BoundDriver = { id: string; name?: string; mobile?: string };
export type AvailableTrailer = { carNo: string };

/** `equType`: 1 = DVR1, 2 = DVR2. */
type VideoDevice = { equId: string; equNo?: string; equType?: number };
/** Each photo is a file id, or the full URL of a picture. */
export type DriverWithDocuments = {
  driverName?: string;
  driverLicencePhotoFrontId?: string;
  driverLicencePhotoBackId?: string;
  /** The second page of the driving licence. */
  frontPhotoId?: string;
  backPhotoId?: string;
  qualificationPhotoFrontId?: string;
  qualificationPhotoBackId?: string;
};

/** A user who can be selected as the owner of a vehicle. */
export type Person = { name: string; custId: string; userId: string };
export type VehicleConfiguration = {
  id: string;
  /** The codes of the vehicle's tags, separated by commas. */
  bizCodes: string;
  /** The business type. 1 = the company's own vehicle, 3 = franchised. */
  joinType?: number;
  /** The kind of vehicle. 1 = a tractor, 2 = a trailer, 3 = a rigid truck. */
  type?: number;
  /** The name of the body type. */
  trailerType?: string;
  /** The name of the length. */
  carLength?: string;
  axisNumber?: string;
  /** The owner's `custId` and `userId`. */
  refId?: string;
  userId?: string;
  /** Always empty. */
  modelId: string;
};

/** An application of a driver to join the company. */
export type DriverApplication = {
  id: string;
  name?: string;
  mobile?: string;
  createTime?: string;
  /** 1 = pending, 2 = approved, 3 = rejected. */
  auditingState?: number;
  auditingUserName?: string;
  /** Why the application was rejected. */
  auditingReason?: string;
};
type ApplicationDocuments = {
  license?: { driverLicencePhotoFrontId?: string; frontPhotoId?: string } | null;
  qualification?: { qualificationPhotoFrontId?: string; qualificationPhotoBackId?: string } | null;
  face?: { fileId?: string } | null;
};
/** A vehicle that was submitted for the company's fleet. */
export type VehicleApplication = {
  id: string;
  carNo?: string;
  trailerCarNo?: string;
  /** The user who submitted the vehicle. */
  name?: string;
  mobile?: string;
  createTime?: string | number;
  /** 1 = pending, 2 = approved, 3 = rejected. */
  auditingState?: EnumValue | null;
  auditingUserName?: string;
  /** Why the application was rejected. */
  auditingReason?: string;
};
export type VehicleApproval = SubmittedVehicle & {
  id: string;
  /** The codes of the vehicle's tags, separated by commas. */
  bizCodes: string;
  /** The business type. 1 = the company's own vehicle, 3 = franchised. */
  cooperationType: number;
  /** The app knows nothing about permits and policies: the dates and the lists are empty. */
  carRoad: { issueDate: string };
  tcarRoad: { issueDate: string };
  carInsurance: never[];
  tcarInsurance: never[];
};

/** The fields that the platform reads from an ID card. The last two fields are on the side without the portrait. */
type IdCard = {
  citizenIdNumber?: string;
  name?: string;
  birthDate?: string;
  ethnicity?: string;
  sex?: string;
  residentialAddress?: string;
  validStartDate?: string;
  validEndDate?: string;
};
/** The ID card of a user who has already proved their identity. */
export type CardPhotos = { identityCardFrontId?: string; identityCardBackId?: string };
export type NewDriverRecord = DriverIdentity & {
  mobile: string;
  enterpriseId?: string;
  /** 1 = a franchise driver, 2 = an employee. `adopt` uses these codes the other way round. */
  type: number;
  identityCardFrontId?: string;
  identityCardBackId?: string;
  driverLicencePhotoFrontId?: string;
  /** The second page of the driving licence. */
  frontPhotoId?: string;
  /** The certificate and the photo of the face are optional. Empty if there is none. */
  qualificationPhotoFrontId: string;
  qualificationPhotoBackId: string;
  faceFileId: string;
  /** Always 2, like `isRegular`. */
  contractState: number;
  isRegular: number;
};

type Codes = (string | number)[];
/** A filter for the company's vehicles. A list that is empty does not filter them. */
type VehicleFilter = {
  /** The kind that the page shows, or 1 if it shows several kinds: see `vehicleKinds`. */
  type: number;
  /** A part of the plate, or a driver's name or mobile number. */
  carNo?: string;
  /** Kinds of vehicles: see `vehicleKinds`. */
  typeList?: Codes;
  /** Business types: see `businessTypes`. */
  coos?: Codes;
  /** The codes of tags. */
  bizCodes?: Codes;
  /** 1 = in operation, 2 = no longer in operation. */
  isDelete?: string | number | null;
  /** The state of the vehicle's device: 0 = offline, 1 = online, 2 = no device. */
  deviceStatus?: Codes;
  /** See `emptyCriteria` in business/vehicles. */
  carStates?: Codes;
  equipmentStates?: Codes;
  fleetNames?: string[];
};
type DeviceFilter = {
  /** The number of the device, or the plate of its vehicle. */
  equOrCarNo?: string;
  /** 0 = offline, 1 = online. */
  status?: string | number;
  /** See `deviceTypes`. */
  equType?: string | number;
};
/** `isDelete`: 1 = working for the company, 2 = no longer working for it. */
type DriverFilter = { nameAndMobile?: string; isDelete?: string | number | null };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** `type`: 1 = an employee, 2 = a franchise driver. */
    'fleet.adopt'(request: { id: string; type: number }): Reply<ChangeResult>;
    'fleet.carLengths'(request?: NoFields): Reply<NamedItem[]>;
    'fleet.checkCarOperation'(request: { id: string }): Reply;
    'fleet.checkDriverOperation'(request: { driverId: string }): Reply;
    'fleet.delCar'(request: { carId: string }): Reply;
    'fleet.detailsDriverAuditing'(request: { id: string }): Reply<ApplicationDocuments>;
    'fleet.getCapacityInfo'(request: { carId: string }): Reply<{ drivers?: DriverWithDocuments[] | null }>;
    'fleet.getCarInfo'(request: { carId: string }): Reply<SubmittedVehicle>;
    /** 1 = tractor, 2 = trailer, 3 = truck that needs no trailer. */
    'fleet.getCarType'(request?: NoFields): Reply<EnumValue[]>;
    /** The body types for a kind of vehicle. `type`: 1 = a tractor, 2 = a trailer, 3 = a rigid truck. */
    'fleet.getCarTypes'(request: { type?: number }): Reply<NamedItem[]>;
    'fleet.getDeviceInfoByCarId'(request: { carId: string }): Reply<VideoDevice>;
    'fleet.getDriverBindCarList'(request: { driverId: string }): Reply<Pick<FleetVehicle, 'carNo'>[]>;
    'fleet.getDriverPic'(request: { driverId: string }): Reply<StoredDocuments>;
    /** `parentCode` is the code of a dictionary, such as "car_mark" for the tags of vehicles. */
    'fleet.getFinderVO'(request: { parentCode: string }): Reply<VehicleTag[]>;
    'fleet.getRealTimeVideoByEquId'(request: { id: string }): Reply;
    'fleet.insertEntDriver'(request: NewDriverRecord): Reply<ChangeResult>;
    'fleet.insertOrUpdateCarEquipment'(request: Device): Reply;
    /** Despite its name, this service reads the portrait side of an ID card. */
    'fleet.ocrCarLicense'(request: { fileId: string }): Reply<Pick<IdCard, 'citizenIdNumber' | 'name'>>;
    'fleet.passCarState'(request: VehicleApproval): Reply<ChangeResult>;
    'fleet.preDelCar'(request: { carId: string }): Reply<ChangeResult>;
    'fleet.refreshDriverPic'(request: Record<DriverDocumentKey, string> & { driverId: string }): Reply;
    'fleet.refuse'(request: { id: string; auditingReason: string }): Reply;
    'fleet.relieveDriverOperate'(request: { driverId: string }): Reply;
    'fleet.removeByEquId'(request: { id: string }): Reply;
    'fleet.takeEffectCarOperationRela'(request: { id: string }): Reply;
    'fleet.takeEffectDriverOperationRela'(request: { driverId: string }): Reply;
    'fleet.unBindingCarOper'(request: { id: string }): Reply;
    'fleet.updateArchivesCarInfo'(request: VehicleConfiguration): Reply;
    /** Rejects a vehicle. `state` is always 3. */
    'fleet.updateCarState'(request: { id: string; auditingReason: string; state: number }): Reply;
    /** `dicCode` is the code of a dictionary, such as "carZhouNum" for numbers of axles. */
    'fleet.valueLabel'(request: { dicCode: string }): Reply<DictionaryEntry[]>;
    'supply.getArchivesCarInsurancePolicyByCarId'(request: { carId: string }): Reply<Policy[]>;
    'supply.getArchivesCarLicense'(request: Plates): Reply<TractorAndTrailer<VehicleLicence>>;
    'supply.getCarRoadTransPermit'(request: Plates): Reply<TractorAndTrailer<RoadPermit>>;
    'supply.getInsuranceDetailById'(request: { id: string }): Reply<PolicyDetail>;
    'supply.queryCarAndTrailerCarByCarNo'(request: { id: string }): Reply<VehicleBindings>;
    'supply.setDriverCarManager'(request: { driverId: string; carId: string }): Reply;
    /** In this service and the next one, `id` is the tractor. */
    'supply.unBindingDriver'(request: { id: string; driverId: string }): Reply;
    'supply.unBindingTrailer'(request: { id: string }): Reply;
    /** `bindCarNo` is the plate of the tractor, `carNo` the plate of its new trailer. */
    'supply.updateBindDriverAndTrailer'(request: { bindCarNo: string; carNo: string }): Reply;
    /** `type`: 1 = the side with the portrait, 2 = the other side. */
    'user.orcIdCard'(request: { fileId: string; type: number }): Reply<IdCard>;
    'user.realUserInfoByMobile'(request: { mobile: string }): Reply<CardPhotos>;
  }
  interface ListServices {
    'fleet.getNotBindTrailer'(params: { carNo?: string | null }): AvailableTrailer[];
    /** `mobile` is a part of the number. */
    'fleet.getPersonalVo'(params: { mobile: string }): Person[];
    'fleet.pageArchivesCarAut'(params: { carNo?: string }): VehicleApplication[];
    'fleet.pageArchivesCarEquipment'(params: DeviceFilter): Device[];
    /** `driverInfo` is the driver's name or mobile number. */
    'fleet.pageDriverAuditing'(params: { driverInfo?: string }): DriverApplication[];
    'fleet.pageEntOrFleetCar'(params: VehicleFilter): FleetVehicle[];
    'fleet.pageEntOrFleetDriver'(params: DriverFilter): FleetDriver[];
  }
}
