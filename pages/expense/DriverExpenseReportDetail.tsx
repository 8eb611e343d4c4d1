import type { ScreenProps } from '@/app/navigation';

import { ReportDetail } from './parts/ReportDetail';

/** Shows an expense that the driver has reported. */
export const DriverExpenseReportDetail = ({ route }: ScreenProps<'DriverExpenseReportDetail'>) => (
  <ReportDetail params={route.params} />
);
