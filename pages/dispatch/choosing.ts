import type { PickedCar } from './cars';

const isIn = (cars: readonly PickedCar[], { id }: PickedCar) => cars.some((car) => car.id === id);

/**
 * Those in the list come first and in its order; those chosen under another search stay behind them. A list that changes
 * while it is read on can hold a vehicle twice, but it goes out once.
 */
export const inOrder = (chosen: readonly PickedCar[], loaded: readonly PickedCar[]) => [
  ...loaded.filter((car, at) => isIn(chosen, car) && !isIn(loaded.slice(0, at), car)),
  ...chosen.filter((car) => !isIn(loaded, car)),
];

/** One or two characters of a plate fit too many vehicles to ask for. */
export const isSearchable = (plate: string) => plate.length === 0 || plate.length > 2;
