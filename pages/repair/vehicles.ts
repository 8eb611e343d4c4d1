import { plateOf } from '@/common/plate/plateRule';

export type Vehicle = { id: string; carNo: string };

/** The vehicles whose plate has the typed part; one without a plate cannot be named. */
export const matching = (vehicles: readonly Partial<Vehicle>[], typed: string) =>
  vehicles.filter((vehicle): vehicle is Vehicle =>
    Boolean(vehicle.carNo && plateOf(vehicle.carNo).includes(plateOf(typed))),
  );
