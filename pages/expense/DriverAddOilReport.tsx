import type { ScreenProps } from '@/app/navigation';

import { ReportFormPage } from './parts/ReportFormPage';

/** A form in which a driver reports fuel or urea that they have paid for. */
export const DriverAddOilReport = ({ route }: ScreenProps<'DriverAddOilReport'>) => (
  <ReportFormPage params={route.params} isFuelOrUrea />
);
