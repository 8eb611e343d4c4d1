import { normalizePlateOrVin } from '@/common/plate/plateRule';

export type Vehicle = { id: string; carNo: string };

/**
 * Returns the vehicles whose plate number contains the typed text. Vehicles without a plate number can't be selected.
 */
export const filterByPlate = (vehicles: readonly Partial<Vehicle>[], text: string) =>
  vehicles.filter((vehicle): vehicle is Vehicle =>
    Boolean(vehicle.carNo && normalizePlateOrVin(vehicle.carNo).includes(normalizePlateOrVin(text))),
  );
