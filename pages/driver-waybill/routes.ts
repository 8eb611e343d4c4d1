import { type AnyParams, lazyScreen, type NoParams } from '@/app/navigation';
import type { ReceiptGuide } from '@/common/receipt';
import type { Opener } from '@/common/waybill';

import type { Settlement } from './DriverOrderSettlementDetail';
import type { ExceptionRecord, WaybillOfReport } from './exceptions';

/** What opens the report of one point of a waybill. */
type ReportParams = {
  data?: { loadingStatus?: number; waybillType?: number };
  guideData: ReceiptGuide;
  transportNo?: string;
  /** It decides who reports, and where the app goes afterwards. */
  routerFrom: Opener;
};
/** The form that wants pictures, and how many it takes; without a form photos are only taken or looked at. */
type PhotoParams = { routerFrom?: string; imgsLength?: number };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverWayOrder: NoParams;
    DriverOrderDetail: { transportId?: string };
    DriverOrderSettlementDetail: { details: Settlement; plat?: number; routerFrom?: string };
    DriverMapViewLine: { waybillNo?: string };
    ReceiptUpload: ReportParams;
    ReceiptBoxUpload: ReportParams;
    ReceiptEdit: { transportNo?: string; routerFrom: Opener; data?: AnyParams };
    WatermarkCamera: PhotoParams;
    WatermarkCameraHistoryRecords: PhotoParams;
    WatermarkCameraHistoryRecordsCarNo: PhotoParams & { carNo?: string };
    DriverExceptionReport: { data: WaybillOfReport; isAboveRecords?: boolean };
    DriverExceptionReportRecord: { data: WaybillOfReport };
    /** `item` is the row of the list, which tells more than the detail. */
    DriverExceptionReportDetail: { id?: string; item?: ExceptionRecord };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  DriverWayOrder: lazyScreen(load, 'DriverWayOrder', '我的运单'),
  DriverOrderDetail: lazyScreen(load, 'DriverOrderDetail', ['transportId']),
  DriverOrderSettlementDetail: lazyScreen(load, 'DriverOrderSettlementDetail', ['details.transportId']),
  DriverMapViewLine: lazyScreen(load, 'DriverMapViewLine', ['waybillNo']),
  ReceiptUpload: lazyScreen(load, 'ReceiptUpload', ['transportNo', 'guideData.id']),
  ReceiptBoxUpload: lazyScreen(load, 'ReceiptBoxUpload', ['transportNo', 'guideData.id']),
  ReceiptEdit: lazyScreen(load, 'ReceiptEdit', '装/卸货报备', ['transportNo']),
  WatermarkCamera: lazyScreen(load, 'WatermarkCamera'),
  WatermarkCameraHistoryRecords: lazyScreen(load, 'WatermarkCameraHistoryRecords', '拍摄记录'),
  WatermarkCameraHistoryRecordsCarNo: lazyScreen(load, 'WatermarkCameraHistoryRecordsCarNo'),
  DriverExceptionReport: lazyScreen(load, 'DriverExceptionReport', ['data.transportId']),
  DriverExceptionReportRecord: lazyScreen(load, 'DriverExceptionReportRecord', '上报记录', ['data.transportId']),
  DriverExceptionReportDetail: lazyScreen(load, 'DriverExceptionReportDetail', '上报详情', ['id']),
};
