import type { ScreenProps } from '@/app/navigation';

import { ReportDetail } from './parts/ReportDetail';

/** Shows a fuel or urea cost that the driver has reported. */
export const DriverAddOilReportDetail = ({ route }: ScreenProps<'DriverAddOilReportDetail'>) => (
  <ReportDetail params={route.params} isFuelOrUrea />
);
