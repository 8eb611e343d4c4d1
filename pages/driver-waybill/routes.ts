import { lazyScreens, type NoParams } from '@/app/navigation';
import type { ReceiptRequirements } from '@/business/receipt';
import type { OpenerRoute, WaybillLabel } from '@/business/waybill';
import type { ExceptionReport } from '@/business/waybill/apiTypes';

import type { Settlement } from './apiTypes';
import type { WaybillReference } from './exceptions';

/** Params for the loading, unloading and container report forms. */
type ReportParams = {
  data?: WaybillLabel & { loadingStatus?: number; waybillType?: number };
  guideData: ReceiptRequirements;
  transportNo?: string;
  /** Determines on whose behalf the report is sent, and where the app goes afterwards. */
  routerFrom: OpenerRoute;
};
/** The form that needs photos, and how many it accepts. Without a form, photos can only be taken or viewed. */
type PhotoParams = { routerFrom?: string; imgsLength?: number };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverWayOrder: NoParams;
    DriverOrderDetail: { transportId?: string };
    DriverOrderSettlementDetail: { details: Settlement; plat?: number; routerFrom?: string };
    DriverMapViewLine: { waybillNo?: string };
    ReceiptUpload: ReportParams;
    ReceiptBoxUpload: ReportParams;
    ReceiptEdit: { transportNo?: string; routerFrom: OpenerRoute; data?: WaybillLabel };
    /** `carNo` is the plate that new photos show, if the driver drives this truck. */
    WatermarkCamera: PhotoParams & { carNo?: string };
    WatermarkCameraHistoryRecords: PhotoParams;
    WatermarkCameraHistoryRecordsCarNo: PhotoParams & { carNo?: string };
    DriverExceptionReport: { data: WaybillReference; isOpenedFromRecords?: boolean };
    DriverExceptionReportRecord: { data: WaybillReference };
    /** `item` is the row from the list. It contains fields that are missing from the reply with the details. */
    DriverExceptionReportDetail: { id?: string; item?: ExceptionReport };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DriverWayOrder: { title: '我的运单' },
  DriverOrderDetail: { idParams: ['transportId'] },
  DriverOrderSettlementDetail: { idParams: ['details.transportId'] },
  DriverMapViewLine: { idParams: ['waybillNo'] },
  ReceiptUpload: { idParams: ['transportNo', 'guideData.id'] },
  ReceiptBoxUpload: { idParams: ['transportNo', 'guideData.id'] },
  ReceiptEdit: { title: '装/卸货报备', idParams: ['transportNo'] },
  WatermarkCamera: {},
  WatermarkCameraHistoryRecords: { title: '拍摄记录' },
  WatermarkCameraHistoryRecordsCarNo: {},
  DriverExceptionReport: { idParams: ['data.transportId'] },
  DriverExceptionReportRecord: { title: '上报记录', idParams: ['data.transportId'] },
  DriverExceptionReportDetail: { title: '上报详情', idParams: ['id'] },
});
