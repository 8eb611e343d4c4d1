import type { ScreenProps } from '@/app/navigation';

import { DailyReport } from './parts/DailyReport';

/** The daily driving report of any vehicle. It includes how long the vehicle's device was online. */
export const CarManagerCarReport = ({ route: { params } }: ScreenProps<'CarManagerCarReport'>) => (
  <DailyReport carNo={params.carNo} showsOnlineTime />
);
