import type { ScreenProps } from '@/app/navigation';

import { TrackMap } from './parts/TrackMap';
import { daysSpan } from './track';

/** Plays back the track of a vehicle on one day. */
export const CarManagerMapView = ({ route: { params } }: ScreenProps<'CarManagerMapView'>) => (
  <TrackMap asked={{ carNo: params.carNo, ...daysSpan(params.date) }} />
);
