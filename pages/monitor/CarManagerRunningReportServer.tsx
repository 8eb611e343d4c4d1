import type { ScreenProps } from '@/app/navigation';

import { DailyReport } from './parts/DailyReport';

/** The daily driving report of a vehicle that has the location service. */
export const CarManagerRunningReportServer = ({ route: { params } }: ScreenProps<'CarManagerRunningReportServer'>) => (
  <DailyReport carNo={params.carNo} />
);
