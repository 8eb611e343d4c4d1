import { lazyScreens } from '@/app/navigation';

import type { CheckItem, CheckRecord, Reporter, VehicleChoice } from './checks';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    VehicleConditionReport: { fromType?: Reporter };
    /** Without item and vehicle these are chosen first. */
    VehicleConditionReportMain: { configItem?: CheckItem; formData?: VehicleChoice; fromType?: Reporter };
    /** `code` is that of the menu entry, which tells the company's list from the driver's. */
    VehicleConditionReportList: { code?: string };
    VehicleConditionReportDetails: { id: string; item?: CheckRecord };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  VehicleConditionReport: {},
  VehicleConditionReportMain: { about: ['configItem.id', 'formData.carId'] },
  VehicleConditionReportList: {},
  VehicleConditionReportDetails: { title: '车况详情', about: ['id'] },
});
