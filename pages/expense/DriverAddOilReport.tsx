import type { ScreenProps } from '@/app/navigation';

import { ReportPage } from './parts/ReportPage';

/** Fuel and urea that a driver has paid for. */
export const DriverAddOilReport = ({ route }: ScreenProps<'DriverAddOilReport'>) => (
  <ReportPage params={route.params} isFuelForm />
);
