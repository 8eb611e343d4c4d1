import type { Amount } from '@/app/utils';
import type { regionFields } from '@/common';

import type { TransportOrder } from './apiTypes';

/** A company's route line between two regions, or one of its sub-lines between two addresses. */
export type Road = Partial<Record<`${(typeof regionFields)[number]}${'From' | 'To'}`, string>> & {
  id?: string;
  /** Only sub-lines have it: the id of their route line. */
  pid?: string;
  /** If there is no name, the app shows the two cities. */
  name?: string;
  directionName?: string;
  /** Kilometres. */
  mileage?: Amount;
  /** Litres per 100 km. */
  oilConsumption?: Amount;
  operateCost?: Amount;
  /** Hours. */
  standardTime?: Amount;
  createTime?: string;
  startAddressDetails?: string;
  endAddressDetails?: string;
  sonRoadLine?: Road[] | null;
};

declare module '@/app/events' {
  interface DeviceEvents {
    road: Road;
  }
}

/** Returns the name of a route line or, if it has none, the two cities that it connects. */
export const formatRoadName = ({ name, cityFrom, cityTo }: Road = {}) =>
  name || [cityFrom, cityTo].filter(Boolean).join('—');

/**
 * Returns the fields that an order or a waybill stores from its route line. If there is no line, all fields are empty.
 */
export const toRoadFields = (road: Road = {}) =>
  ({
    roadId: road.id ?? '',
    roadName: formatRoadName(road),
    standardTime: road.standardTime ?? '',
    operateCost: road.operateCost ?? '',
    mileage: road.mileage ?? '',
    oilConsumption: road.oilConsumption ?? '',
  }) satisfies Partial<TransportOrder>;
export type RoadFields = ReturnType<typeof toRoadFields>;

/**
 * Returns the fields that are copied to an order when the user selects a route line. If the user selects the order's
 * current line (`roadId`) again, only the name is copied, because the order may not have it yet.
 */
export const toSelectedRoadFields = (road: Road, roadId?: string) =>
  road.id === roadId ? { roadName: formatRoadName(road) } : toRoadFields(road);
