import type { ScreenProps } from '@/app/navigation';

import { ReportPage } from './parts/ReportPage';

/** Tolls, repairs and whatever else a driver pays for on the road. */
export const DriverExpenseReport = ({ route }: ScreenProps<'DriverExpenseReport'>) => (
  <ReportPage params={route.params} />
);
