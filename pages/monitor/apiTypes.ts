import type { Amount } from '@/app/utils';
import type { PlatformVehiclePhotos } from '@/business/certificates';
import type { VehicleStop } from '@/business/tracking/apiTypes';

import type { MonitoredVehicle, MonitorRecord } from './monitored';

type GetFleetCarWaybillParams = {
  carNo: string;
  time1?: string;
  time2?: string;
  statusList?: (string | number)[];
  orderMode?: string | number | null;
  goodsName?: string | number;
  startAddress: string;
  endAddress: string;
};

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

/** A field that is null does not filter the vehicles. */
type VehicleSearch = {
  pageNo: number;
  pageSize: number;
  /** A part of the plate, or empty. */
  carNo: string;
  /** The state of the location service: see `locationServiceStateCodes`. */
  openLocation: number | null;
  /** 1 = in operation, 2 = no longer in operation. */
  operationRela: number | null;
  /** 0 = stationary, 1 = driving. */
  carState: number | null;
  /** The kind of vehicle. 1 = a tractor, 3 = a rigid truck. */
  type: number | null;
  /** The id of a province, a city or a district. */
  areaCode: string | null;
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
    'fleet.getAllCarManagementInfo'(params: { carNo: string }): MonitoredVehicle[];
    'fleet.getCarWaybill'(params: { carNo: string }): Waybill[];
    'fleet.getFleetCarWaybill'(params: GetFleetCarWaybillParams): CarWaybill[];
    'fleet.listCarExpire'(params: { carNo: string }): ExpiringVehicle[];
    'fleet.listCarOffline'(params: { carNo: string }): OfflineVehicle[];
    'fleet.pageParkingByCarNo'(params: { carNo: string; startDate: string; endDate: string }): VehicleStop[];
  }
}
