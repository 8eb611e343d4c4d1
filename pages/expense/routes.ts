import { lazyScreen, type NoParams } from '@/app/navigation';

import type { CostRecord } from './costs';
import type { ReportParams } from './reports';

type Reported = { detail: Pick<CostRecord, 'costVerifyId' | 'costOilId'>; routerFrom?: string };
/** The tab of the audit list that a record came from, and the kind of cost there. */
type AuditParams = { pageType?: number; costTypeParentCodes?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverExpenseTpyeList: NoParams; // sic
    DriverExpenseReport: ReportParams;
    DriverAddOilReport: ReportParams;
    /**
     * `pageType` 1 lists expenses, 2 fuel and urea; `pageCode` is the kind of cost, `since` the first day shown. With
     * `keepsForm` a report that is being filled in waits below.
     */
    DriverExpenseReportRecord: { pageType?: number; pageCode?: string; since?: string; keepsForm?: boolean };
    DriverAddOilReportRecord: NoParams;
    DriverExpenseReportDetail: Reported;
    DriverAddOilReportDetail: Reported;
    CarManagementExpenseAudit: NoParams;
    CarManagementExpenseDetail: AuditParams & { detail: Pick<CostRecord, 'costVerifyId'> };
    CarManagementExOilDetail: { costOilId?: string };
    CarManagementExpenseEdit: AuditParams & { costVerifyId?: string; detail?: CostRecord };
    CarManagementOilEdit: { costOilId?: string; pageType?: number };
    CarManagementContact: { carNo?: string; costOilId?: string };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    transportNo: { transportNo: string };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  DriverExpenseTpyeList: lazyScreen(load, 'DriverExpenseTpyeList'), // sic
  DriverExpenseReport: lazyScreen(load, 'DriverExpenseReport'),
  DriverAddOilReport: lazyScreen(load, 'DriverAddOilReport'),
  DriverExpenseReportRecord: lazyScreen(load, 'DriverExpenseReportRecord'),
  DriverAddOilReportRecord: lazyScreen(load, 'DriverAddOilReportRecord'),
  DriverExpenseReportDetail: lazyScreen(load, 'DriverExpenseReportDetail', '上报详情', ['detail.costVerifyId']),
  DriverAddOilReportDetail: lazyScreen(load, 'DriverAddOilReportDetail', '上报详情', ['detail.costOilId']),
  CarManagementExpenseAudit: lazyScreen(load, 'CarManagementExpenseAudit'),
  CarManagementExpenseDetail: lazyScreen(load, 'CarManagementExpenseDetail', ['detail.costVerifyId']),
  CarManagementExOilDetail: lazyScreen(load, 'CarManagementExOilDetail', ['costOilId']),
  CarManagementExpenseEdit: lazyScreen(load, 'CarManagementExpenseEdit', ['costVerifyId']),
  CarManagementOilEdit: lazyScreen(load, 'CarManagementOilEdit', ['costOilId']),
  CarManagementContact: lazyScreen(load, 'CarManagementContact', ['costOilId']),
};
