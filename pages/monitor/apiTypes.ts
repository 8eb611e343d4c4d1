import type { Amount } from '@/app/utils';
import type { PlatformVehiclePhotos } from '@/business/certificates';
import type { VehicleStop } from '@/business/tracking/apiTypes';

import type { MonitoredVehicle, MonitorRecord } from './monitored';

/** A vehicle's driving on one day. The durations are texts with their units. */
type DailyStats = {
  mileage?: Amount;
  /** The average speed. */
  speed?: Amount;
  operationDurations?: string;
  allParkingDurations?: string;
  /** The average duration of a stop. */
  parkingDurations?: string;
  /** The number of stops. */
  parkingNumber?: Amount;
  /** How long the vehicle's device was online. */
  onlineDuration?: string;
};
/** A waybill with its driving statistics. */
export type Waybill = {
  waybillNo?: string;
  startTime?: string;
  startPoint?: string;
  endPoint?: string;
  mileage?: Amount;
  drivingTime?: string;
  speed?: Amount;
};
/** A waybill in the history of a vehicle. */
export type CarWaybill = {
  transportId: string;
  carNo?: string;
  createTime?: string;
  /** See `waybillStates`. */
  status?: number;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  mileage?: Amount;
  /** In hours. */
  drivingTime?: Amount;
  aveSpeed?: Amount;
  /** 1 if the track and the statistics are available. They are not available for waybills that took too long. */
  isShowMileage?: number;
};
export type OfflineVehicle = { carNo?: string; lastTime?: string; offlineTime?: string; address?: string };
export type ExpiringVehicle = {
  carNO?: string; // sic
  carId: string;
  /**
   * 1 if the licence has expired. The page shows any other value as 临期 (expires soon). `road` is the same for the
   * transport permit.
   */
  license?: number;
  inspectionResultEffectiveUntil?: string;
  road?: number;
  validUntil?: string;
};
/** The photos of a vehicle's documents. The platform's other fields are sent back unchanged. */
export type StoredPictures = PlatformVehiclePhotos & {
  carId?: string;
  /** 1 if the licence has expired. `road` is the same for the transport permit. */
  license?: number;
  road?: number;
};
type LicencePhotos = Pick<
  PlatformVehiclePhotos,
  'licensefrontPhotoId' | 'licenseBackPhotoId' | 'licenseSecondFrontPhotoId' | 'licenseSecondBackPhotoId' // sic
>;

/** A field that is empty or null does not filter the vehicles. */
type VehicleFilter = {
  /** A part of the plate. */
  carNo: string;
  /** The state of the location service: see `locationServiceStateCodes`. */
  openLocation: number | '' | null;
  /** 1 = in operation, 2 = no longer in operation. */
  operationRela: number | '' | null;
  /** 0 = stationary, 1 = driving. */
  carState: number | '' | null;
  /** The kind of vehicle. 1 = a tractor, 3 = a rigid truck. */
  type: number | '' | null;
};
type VehicleSearch = VehicleFilter & {
  pageNo: number;
  pageSize: number;
  /** The id of a province, a city or a district. */
  areaCode: string | null;
};

type VehicleWaybillFilter = {
  carNo: string;
  /** The period in which the waybills were created. */
  time1?: string;
  time2?: string;
  /** Values of `waybillStateCodes`. */
  statusList?: (string | number)[];
  /** "2" = trailers are coupled and dropped on the way, "1" = they are not. */
  orderMode?: string | number | null;
  goodsName?: string | number;
  startAddress?: string;
  endAddress?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'fleet.getAllCarManagementInfo'(request: VehicleSearch): Reply<{ list?: MonitoredVehicle[] }>;
    /** `enterpriseId` is needed for a carrier's vehicle. */
    'fleet.getCarManagementDetail'(request: { carNo: string; enterpriseId?: string }): Reply<MonitorRecord>;
    /** Returns the plates that match `carNo`. */
    'fleet.getCarNoList'(request: { carNo: string }): Reply<string[]>;
    'pipecar.addEnterpriseCar'(request: LicencePhotos): Reply<{ notice?: string }>;
    'pipecar.applyLocationService'(request: { carId: string }): Reply;
    'pipecar.getCarPictureByCarNo'(request: { carId: string }): Reply<StoredPictures>;
    'pipecar.updateCarLicense'(request: StoredPictures & { carId: string }): Reply;
    'pipecar.updateCarRoadTransPermit'(request: StoredPictures & { carId: string }): Reply;
    'supply.getMonitorInfo'(request: { carNo: string }): Reply<MonitorRecord>;
    /** `date` has the format "YYYY-MM-DD". */
    'supply.queryDailyByCarNo'(request: { carNo: string; date: string }): Reply<DailyStats>;
  }
  interface ListServices {
    'fleet.getAllCarManagementInfo'(params: Partial<VehicleFilter>): MonitoredVehicle[];
    'fleet.getCarWaybill'(params: { carNo: string }): Waybill[];
    'fleet.getFleetCarWaybill'(params: VehicleWaybillFilter): CarWaybill[];
    'fleet.listCarExpire'(params: { carNo?: string }): ExpiringVehicle[];
    'fleet.listCarOffline'(params: { carNo?: string }): OfflineVehicle[];
    /** The dates have the format "YYYY-MM-DD". */
    'fleet.pageParkingByCarNo'(params: { carNo: string; startDate: string; endDate: string }): VehicleStop[];
  }
}
