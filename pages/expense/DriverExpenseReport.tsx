import type { ScreenProps } from '@/app/navigation';

import { ReportFormPage } from './parts/ReportFormPage';

/** A form in which a driver reports tolls, repairs and other expenses on the road. */
export const DriverExpenseReport = ({ route }: ScreenProps<'DriverExpenseReport'>) => (
  <ReportFormPage params={route.params} />
);
