import type { PickedCar } from './cars';

const isIn = (cars: readonly PickedCar[], { id }: PickedCar) => cars.some((car) => car.id === id);

/**
 * The choice after a tap on a vehicle. Of several, those in the list come first and in its order; those chosen under
 * another search stay behind them.
 */
export function choiceAfter(tapped: PickedCar, choice: readonly PickedCar[], loaded: readonly PickedCar[]) {
  const chosen = isIn(choice, tapped) ? choice.filter(({ id }) => id !== tapped.id) : [...choice, tapped];
  return [...loaded.filter((car) => isIn(chosen, car)), ...chosen.filter((car) => !isIn(loaded, car))];
}

/** The chosen vehicles as their list has them by now: another driver may have taken one over since the tap. */
export const renewed = (choice: readonly PickedCar[], loaded: readonly PickedCar[]) =>
  choice.map((car) => loaded.find(({ id }) => id === car.id) ?? car);

/** One or two characters of a plate fit too many vehicles to ask for. */
export const isSearchable = (plate: string) => plate.length === 0 || plate.length > 2;
