import type { RecommendedCar } from './apiTypes';

const includesCar = (cars: readonly RecommendedCar[], { id }: RecommendedCar) => cars.some((car) => car.id === id);

/**
 * Returns the selected vehicles in the order of the list, followed by those that were selected in an earlier search.
 */
export const sortByListOrder = (selectedCars: readonly RecommendedCar[], loadedCars: readonly RecommendedCar[]) => [
  // If the list changes while more rows load, it can contain a vehicle twice. Dispatch the vehicle only once.
  ...loadedCars.filter((car, index) => includesCar(selectedCars, car) && !includesCar(loadedCars.slice(0, index), car)),
  ...selectedCars.filter((car) => !includesCar(loadedCars, car)),
];

/** Whether to search for the typed plate: one or two characters would match too many vehicles. */
export const shouldSearch = (plate: string) => plate.length === 0 || plate.length > 2;
