import type { Amount } from '@/app/utils';
import type { ReceiptCardData, ReceiptRecord } from '@/business/receipt';

/** A driver's report at one place. The `id` comes from `supply.getUploadTick`. */
type DueReport = { id?: string; transportNo?: string; details: readonly ReceiptCardData[] };

/** A problem on the road. The place is missing if the phone has no position. */
export type NewException = {
  transportId?: string;
  transportNo?: string;
  /** The id of the `ExceptionType`. */
  abnormalId: string;
  /** "YYYY-MM-DD HH:mm:ss" */
  abnormalTime: string;
  reason: string;
  /** File ids. */
  pictures: string[];
  videos: string[];
  province?: string;
  city?: string;
  district?: string;
  addressDetails?: string;
  lat?: number;
  lgt?: number;
};

/** The driver's pay for a finished waybill. */
export type Settlement = {
  transportId?: string;
  carNo?: string;
  freightDriverPer?: Amount;
  freightUnit?: string | null;
  netWeight?: Amount;
  weightUnit?: string | null;
  totalFeightFee?: Amount; // sic
  costList?: { costTypeName?: string; amount?: Amount }[] | null;
  payAmount?: Amount;
  /** One of `waybillStateCodes`. */
  status?: number;
  /** One of `waybillTypeCodes`. */
  waybillType?: number;
  transports?: { transportNo?: string }[] | null;
};

/** A photo that is stored on the platform. */
export type PlatformPhoto = { id: string; pictureId: string; carNo?: string; address?: string; uploadTime?: string };

/** The route that a waybill's vehicle has driven, and the progress of the waybill. */
export type Trajectory = {
  /** The points of the track. They are passed to the map unchanged. */
  trajectoryInfo?: object[] | null;
  waybillState?: TrajectoryStep[] | null;
  arriveTime?: string;
  startAddress?: string;
  endAddress?: string;
  driverName?: string;
  driverPhone?: string;
  carNo?: string;
};

export type TrajectoryStep = { state?: string; desc?: string; time?: string };

export type ExceptionType = { id: string; abnormalType: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** The driver's waybill list calls this when it is pulled down. */
    'supply.autoCheckTransports'(): Reply;
    /** Returns the container number in a picture. */
    'supply.boxNumIdentify'(request: { fileId: string }): Reply<string>;
    'supply.editWayBillPics'(request: ReceiptRecord[]): Reply;
    'supply.getSettlementDetails'(request: { transportId: string }): Reply<Settlement>;
    'supply.getTrajectoryByWaybillNo'(request: { waybillNo?: string }): Reply<Trajectory>;
    'supply.listAbnormalType'(request: { transportNo?: string }): Reply<ExceptionType[]>;
    /** Returns the plates of the vehicles that the user drives. */
    'supply.listCarNoByDriver'(): Reply<string[]>;
    'supply.updateTicksLegal'(request: ReceiptRecord[]): Reply;
    /** For drivers. `uploadTickLegal` is for their company, and `uploadTickCargOwner` for the parties of a cargo source. */
    'supply.uploadTick'(request: DueReport): Reply;
    'supply.uploadTickCargOwner'(request: DueReport): Reply;
    'supply.uploadTickLegal'(request: DueReport): Reply;
    'supply.waybillAbnormalReport'(request: NewException): Reply;
  }
  interface ListServices {
    'watermarkPhotos.ofCar'(params: { carNo: string }): PlatformPhoto[];
    'watermarkPhotos.ofDriver'(): PlatformPhoto[];
  }
}
