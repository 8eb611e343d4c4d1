import { lazyScreen } from '@/app/navigation';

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

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  VehicleConditionReport: lazyScreen(load, 'VehicleConditionReport'),
  VehicleConditionReportMain: lazyScreen(load, 'VehicleConditionReportMain', ['configItem.id', 'formData.carId']),
  VehicleConditionReportList: lazyScreen(load, 'VehicleConditionReportList'),
  VehicleConditionReportDetails: lazyScreen(load, 'VehicleConditionReportDetails', '车况详情', ['id']),
};
