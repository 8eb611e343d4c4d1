import type { ScreenProps } from '@/app/navigation';

import { TrackMap } from './parts/TrackMap';
import { daysSpan } from './track';

/** Plays back a vehicle's track for one day. */
export const CarManagerMapView = ({ route: { params } }: ScreenProps<'CarManagerMapView'>) => (
  <TrackMap asked={{ carNo: params.carNo, ...daysSpan(params.date) }} />
);
