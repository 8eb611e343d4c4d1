import type { Amount } from '@/app/utils';

/** A route line of a company, as far as an order or a waybill takes something from it. */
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

/** What a route line is called; without a name of its own, by the cities between which it runs. */
export const lineName = ({ name, cityFrom, cityTo }: Road = {}) => name || [cityFrom, cityTo].filter(Boolean).join('—');

/** What an order or a waybill keeps of its route line; all empty without one. */
export const lineOf = (road: Road = {}) => ({
  roadId: road.id ?? '',
  roadName: lineName(road),
  standardTime: road.standardTime ?? '',
  operateCost: road.operateCost ?? '',
  mileage: road.mileage ?? '',
  oilConsumption: road.oilConsumption ?? '',
});
export type RouteLine = ReturnType<typeof lineOf>;

/** What an order on the line `roadId` takes from a picked one: of its own only the name, which it may lack. */
export const pickedLine = (road: Road, roadId?: string) =>
  road.id === roadId ? { roadName: lineName(road) } : lineOf(road);
