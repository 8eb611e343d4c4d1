import { lazyScreens } from '@/app/navigation';

import type { CheckFormData, CheckItem, CheckRecord, ReporterRole } from './checks';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    VehicleConditionReport: { fromType?: ReporterRole };
    /** Without `configItem` and `formData`, the user selects the item and the vehicle first. */
    VehicleConditionReportMain: { configItem?: CheckItem; formData?: CheckFormData; fromType?: ReporterRole };
    /**
     * `code` is the code of the menu entry. It determines whether the company's or the driver's own reports are listed.
     */
    VehicleConditionReportList: { code?: string };
    VehicleConditionReportDetails: { id: string; item?: CheckRecord };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  VehicleConditionReport: {},
  VehicleConditionReportMain: { idParams: ['configItem.id', 'formData.carId'] },
  VehicleConditionReportList: {},
  VehicleConditionReportDetails: { title: '车况详情', idParams: ['id'] },
});
