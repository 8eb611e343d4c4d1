import { api } from '@/app/api';
import { type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import type { Amount } from '@/app/utils';

import { LinkedRows } from './parts/LinkedRows';

type Field = 'province' | 'city' | 'district' | 'address';
type RegionPoint = Partial<Record<`${Field}From` | `${Field}To`, string>> & { id: string; standardTime?: Amount };

const textAt = (point: RegionPoint, end: 'From' | 'To') =>
  (['province', 'city', 'district', 'address'] as const).map((field) => point[`${field}${end}`] ?? '').join('');
const textOf = (point: RegionPoint) => `${textAt(point, 'From')} => ${textAt(point, 'To')}`;

/** Lets the user select an order's start and end points on its route line. */
export const AssociatedSourceThird = ({ route: { params } }: ScreenProps<'AssociatedSourceThird'>) => (
  <LinkedRows<RegionPoint>
    load={() => api.salesman.listRoadLinePointByRoadId({ roadId: params.roadId })}
    textOf={textOf}
    onTake={(point) =>
      sendDeviceEvent('roadPoint', {
        roadId: params.roadId,
        roadAddressFromToId: point.id,
        roadAddressFromToDetail: textOf(point),
        standardTime: point.standardTime ?? '',
      })
    }
  />
);
