import { api } from '@/app/api';
import { type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import type { Amount } from '@/app/utils';

import { RecordPicker } from './parts/RecordPicker';

type PlaceField = 'province' | 'city' | 'district' | 'address';
type PlacePair = Partial<Record<`${PlaceField}From` | `${PlaceField}To`, string>> & {
  id: string;
  standardTime?: Amount;
};

const formatPlace = (places: PlacePair, routeEndpoint: 'From' | 'To') =>
  (['province', 'city', 'district', 'address'] as const)
    .map((field) => places[`${field}${routeEndpoint}`] ?? '')
    .join('');
const formatPlacePair = (places: PlacePair) => `${formatPlace(places, 'From')} => ${formatPlace(places, 'To')}`;

/** Lets the user select an order's start and end points on its route line. */
export const AssociatedSourceThird = ({ route: { params } }: ScreenProps<'AssociatedSourceThird'>) => (
  <RecordPicker<PlacePair>
    load={() => api.salesman.listRoadLinePointByRoadId({ roadId: params.roadId })}
    textOf={formatPlacePair}
    onSelect={(places) =>
      sendDeviceEvent('roadPoint', {
        roadId: params.roadId,
        roadAddressFromToId: places.id,
        roadAddressFromToDetail: formatPlacePair(places),
        standardTime: places.standardTime ?? '',
      })
    }
  />
);
