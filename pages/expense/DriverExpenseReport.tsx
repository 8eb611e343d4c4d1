import type { ScreenProps } from '@/app/navigation';

import { ReportPage } from './parts/ReportPage';

/** A form in which a driver reports tolls, repairs and other expenses on the road. */
export const DriverExpenseReport = ({ route }: ScreenProps<'DriverExpenseReport'>) => (
  <ReportPage params={route.params} />
);
