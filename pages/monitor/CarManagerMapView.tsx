import type { ScreenProps } from '@/app/navigation';

import { TrackMap } from './parts/TrackMap';
import { createTimeSpan } from './track';

/** Plays back a vehicle's track for one day. */
export const CarManagerMapView = ({ route: { params } }: ScreenProps<'CarManagerMapView'>) => (
  <TrackMap trackParams={{ carNo: params.carNo, ...createTimeSpan(params.date) }} />
);
