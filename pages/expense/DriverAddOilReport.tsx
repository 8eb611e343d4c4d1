import type { ScreenProps } from '@/app/navigation';

import { ReportPage } from './parts/ReportPage';

/** A form in which a driver reports fuel or urea that they have paid for. */
export const DriverAddOilReport = ({ route }: ScreenProps<'DriverAddOilReport'>) => (
  <ReportPage params={route.params} isFuelOrUrea />
);
