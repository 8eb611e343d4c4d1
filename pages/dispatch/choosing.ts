import type { PickedCar } from './cars';

const isIn = (cars: readonly PickedCar[], { id }: PickedCar) => cars.some((car) => car.id === id);

/**
 * Returns the selected vehicles in the order of the list, followed by those that were selected in an earlier search.
 */
export const inOrder = (chosen: readonly PickedCar[], loaded: readonly PickedCar[]) => [
  // If the list changes while more rows load, it can contain a vehicle twice. Dispatch the vehicle only once.
  ...loaded.filter((car, index) => isIn(chosen, car) && !isIn(loaded.slice(0, index), car)),
  ...chosen.filter((car) => !isIn(loaded, car)),
];

/** Whether to search for the typed plate: one or two characters would match too many vehicles. */
export const isSearchable = (plate: string) => plate.length === 0 || plate.length > 2;
