import type { EnumValue } from '@/app/utils';
import type { ReceiptRecord, ReceiptRequirements } from '@/business/receipt';

import type { DispatcherWaybill, DriverWaybill } from './waybill';

/** The reports that the driver has made at the places of a waybill, and the company's review. */
export type WaybillReports = {
  receiptState?: EnumValue | null;
  receiptVerifyRemark?: string | null;
  receiptList: ReceiptRecord[];
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'dispatch.deleteTransportOrder'(request: { transportId: string }): Reply;
    'supply.getAllTicks'(request: { transportNo?: string }): Reply<WaybillReports>;
    /** Returns what the next report has to contain. `loadingStatus` is its kind: see `dueReportCodes`. */
    'supply.getUploadTick'(request: { transportNo?: string }): Reply<ReceiptRequirements & { loadingStatus?: number }>;
    /** Returns the driver's current waybills. */
    'supply.queryWaybillList'(request: NoFields): Reply<DriverWaybill[]>;
  }
  interface ListRows {
    'supply.pageDriverWaybill': DriverWaybill;
    'supply.pageWayBillAndStatisticsAll': DispatcherWaybill & { transportNo: string };
  }
}
