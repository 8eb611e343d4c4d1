import type { Amount, EnumValue } from '@/app/utils';
import type { ReceiptRecord, ReceiptRequirements } from '@/business/receipt';
import type { DateRange } from '@/common';

import type { DispatcherWaybill, DriverWaybill } from './waybill';

/** The reports that the driver has made at the places of a waybill, and the company's review. */
export type WaybillReports = {
  /** One of `receiptReviewCodes`. */
  receiptState?: EnumValue | null;
  receiptVerifyRemark?: string | null;
  receiptList: ReceiptRecord[];
};

/** A driver who can take over the cargo, or has done so. */
export type ExceptionDriver = { id: string; name?: string; mobile?: string };
export type GroupedWaybill = { startAddress?: string; endAddress?: string; goodsName?: string };
/** The measured and the required values. Only exceptions that the platform has detected have them. */
export type ComparedValues = {
  oilConsumption?: Amount;
  standardOilConsumption?: Amount;
  loadTime?: string;
  standardLoadTime?: string;
  uploadTime?: string;
  standardUploadTime?: string;
};
/** A problem with a waybill that the platform has detected or the driver has reported. */
export type ExceptionReport = {
  id: string;
  /** The type of the exception. `abnormalType` is the name that the user sees. */
  abnormalId?: string;
  abnormalType?: string;
  /** 1 = not handled yet, 2 = handled. */
  auditStatus?: number;
  carNo?: string;
  trailerNo?: string;
  /** 2 = the exception is about the trailer. */
  carTypes?: EnumValue | null;
  createTime?: string;
  abnormalTime?: string;
  roadName?: string;
  addressDetails?: string;
  reason?: string;
  driverName?: string;
  driverMobile?: string;
  transportNo?: string;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  /** File ids. */
  pictures?: string[] | null;
  videos?: string[] | null;
  /** The driver's costs, and the photos that prove them. */
  money?: Amount;
  proof?: string[] | null;
  groupAndWaybillVO?: { waybillList?: GroupedWaybill[] | null }[] | null;
  waybillNo?: string;
  /** The company's remark. */
  remark?: string | null;
  /** How the company has handled the exception: 1 = dispatched another vehicle, 4 = confirmed. */
  operation?: number | null;
  /** The drivers of the dispatched vehicle. */
  driver?: ExceptionDriver[] | null;
  operationCarNo?: string | null;
  userName?: string;
  operationTime?: string;
} & ComparedValues;

/** A filter for a company's waybills. Without it, the platform returns all of them. */
type WaybillFilter = {
  carNo?: string;
  goodsName?: string;
  /** The name of the user who has created the waybill. */
  createrName?: string; // sic
  /** Only the waybills that this user has created. */
  userId?: string;
  /** One of `waybillStateCodes`. */
  status?: number | '';
  /** One of `receiptReviewCodes`. */
  receiptState?: string | number;
  /** The period in which the waybills were created. */
  time1?: string;
  time2?: string;
  /** Always null. */
  orderMode?: null;
  /** Only the waybills of this order, of this contract, or of this customer. */
  orderNo?: string;
  contractId?: string;
  ownerId?: string;
  /** Which of the customer's shipments: 1 = those that have arrived, 2 = those that are still on the road. */
  statisticsStatus?: number | '';
};
/** A filter for the driver's own waybills. The dates are those of their creation. */
type DriverWaybillFilter = Partial<DateRange> & {
  carNo?: string;
  /** One of `waybillStateCodes`. */
  status?: number | '';
  /** One of `receiptReviewCodes`. */
  receiptState?: number | '';
};
type ExceptionFilter = {
  carNo?: string;
  transportNo?: string;
  /** 1 = not handled yet, 2 = handled. */
  auditStatus?: number;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'dispatch.deleteTransportOrder'(request: { transportId: string }): Reply;
    /** Accepts the whole report, together with how the company has handled it. */
    'supply.auditReport'(report: ExceptionReport): Reply;
    'supply.getAllTicks'(request: { transportNo?: string }): Reply<WaybillReports>;
    /** Returns what the next report has to contain. `loadingStatus` is its kind: see `dueReportCodes`. */
    'supply.getUploadTick'(request: { transportNo?: string }): Reply<ReceiptRequirements & { loadingStatus?: number }>;
    /** Returns the drivers of a vehicle. */
    'supply.listCarDriver'(request: { carId: string }): Reply<ExceptionDriver[]>;
    /** For the company. */
    'supply.queryReport'(request: { id: string }): Reply<ExceptionReport>;
    /** Returns the driver's current waybills. */
    'supply.queryWaybillList'(request: NoFields): Reply<DriverWaybill[]>;
    /** For the driver. */
    'supply.waybillAbnormalReportDetail'(request: { id?: string }): Reply<ExceptionReport>;
  }
  interface ListServices {
    'supply.pageDriverWaybill'(params: DriverWaybillFilter): DriverWaybill[];
    'supply.pageReport'(params: ExceptionFilter): ExceptionReport[];
    'supply.pageWayBillAndStatisticsAll'(params: WaybillFilter): (DispatcherWaybill & { transportNo: string })[];
  }
}
