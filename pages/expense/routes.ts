import { lazyScreens, type NoParams } from '@/app/navigation';

import type { CostRecord } from './costs';
import type { ReportParams } from './reports';

type ReportDetailParams = { detail: Pick<CostRecord, 'costVerifyId' | 'costOilId'>; routerFrom?: string };
/** The tab of the review list from which a record was opened, and the kind of cost in that tab. */
type AuditParams = { pageType?: number; costTypeParentCodes?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    DriverExpenseTpyeList: NoParams; // sic
    DriverExpenseReport: ReportParams;
    DriverAddOilReport: ReportParams;
    /**
     * `pageType`: 1 = expenses, 2 = fuel and urea. `pageCode` is the kind of cost, and `since` is the first day shown.
     * With `isFormOpenBelow`, a report that is being filled in stays open below this page.
     */
    DriverExpenseReportRecord: { pageType?: number; pageCode?: string; since?: string; isFormOpenBelow?: boolean };
    DriverAddOilReportRecord: NoParams;
    DriverExpenseReportDetail: ReportDetailParams;
    DriverAddOilReportDetail: ReportDetailParams;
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

export const routes = lazyScreens(() => import('./screens'), {
  DriverExpenseTpyeList: {}, // sic
  DriverExpenseReport: {},
  DriverAddOilReport: {},
  DriverExpenseReportRecord: {},
  DriverAddOilReportRecord: {},
  DriverExpenseReportDetail: { title: '上报详情', idParams: ['detail.costVerifyId'] },
  DriverAddOilReportDetail: { title: '上报详情', idParams: ['detail.costOilId'] },
  CarManagementExpenseAudit: {},
  CarManagementExpenseDetail: { idParams: ['detail.costVerifyId'] },
  CarManagementExOilDetail: { idParams: ['costOilId'] },
  CarManagementExpenseEdit: { idParams: ['costVerifyId'] },
  CarManagementOilEdit: { idParams: ['costOilId'] },
  CarManagementContact: { idParams: ['costOilId'] },
});
