import type { ScreenProps } from '@/app/navigation';

import { TrackMap } from './parts/TrackMap';
import { timeSpanOf } from './track';

/** Plays back a vehicle's track for one day. */
export const CarManagerMapView = ({ route: { params } }: ScreenProps<'CarManagerMapView'>) => (
  <TrackMap trackParams={{ carNo: params.carNo, ...timeSpanOf(params.date) }} />
);
