/*
 * Loads the point pairs of one route line and sends the selected pair back with its ID, its text
 * and its standard time.
 */
import { api } from '@/app/api';
import { type ScreenProps, sendDeviceEvent } from '@/app/navigation';

import type { RoadPoints } from './apiTypes';
import { RecordPicker } from './parts/RecordPicker';

/**
 * Field names are built from the endpoint, so `From` reads `provinceFrom`, `cityFrom`,
 * `districtFrom` and `addressFrom` in that order. A missing part adds nothing to the text.
 */
const formatPlace = (places: RoadPoints, routeEndpoint: 'From' | 'To') =>
  (['province', 'city', 'district', 'address'] as const)
    .map((field) => places[`${field}${routeEndpoint}`] ?? '')
    .join('');
const formatPlacePair = (places: RoadPoints) => `${formatPlace(places, 'From')} => ${formatPlace(places, 'To')}`;

/** Lets the user select an order's start and end points on its route line. */
export const AssociatedSourceThird = ({ route: { params } }: ScreenProps<'AssociatedSourceThird'>) => (
  <RecordPicker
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
