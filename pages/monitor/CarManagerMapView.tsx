import type { ScreenProps } from '@/app/navigation';

import { TrackMap } from './parts/TrackMap';
import { daysSpan } from './track';

/** How a vehicle drove on one day. */
export const CarManagerMapView = ({ route: { params } }: ScreenProps<'CarManagerMapView'>) => (
  <TrackMap asked={{ carNo: params.carNo, ...daysSpan(params.date) }} />
);
