import type { Amount } from '@/app/utils';

/**
 * A company's route line, with the fields that orders and waybills copy from it. The pages that edit route lines have
 * their own type for the same record: `RoadLine` in pages/salesman/roadLine.ts.
 */
export type Road = {
  id?: string;
  name?: string;
  cityFrom?: string;
  cityTo?: string;
  mileage?: Amount;
  oilConsumption?: Amount;
  operateCost?: Amount;
  standardTime?: Amount;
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
export const toRoadFields = (road: Road = {}) => ({
  roadId: road.id ?? '',
  roadName: formatRoadName(road),
  standardTime: road.standardTime ?? '',
  operateCost: road.operateCost ?? '',
  mileage: road.mileage ?? '',
  oilConsumption: road.oilConsumption ?? '',
});
export type RoadFields = ReturnType<typeof toRoadFields>;

/**
 * Returns the fields that are copied to an order when the user selects a route line. If the user selects the order's
 * current line (`roadId`) again, only the name is copied, because the order may not have it yet.
 */
export const toSelectedRoadFields = (road: Road, roadId?: string) =>
  road.id === roadId ? { roadName: formatRoadName(road) } : toRoadFields(road);
