import { useRef } from 'react';

import { type ListHandle, useFormRecord } from '@/common';

/** Manages the vehicles that a user has selected from a list, including those from earlier searches. */
export function useVehicleSelection<Car>(key: keyof Car & string) {
  const listRef = useRef<ListHandle<Car>>(null);
  // Handlers use `getLatest()` instead of `selectedVehicles`, because a quick second tap or a reloaded list can arrive
  // before the first tap is rendered.
  const [selectedVehicles, changeSelection, getLatest] = useFormRecord((): readonly Car[] => []);
  const getLoadedVehicles = () => listRef.current?.state.dataSource ?? [];
  const createVehicleMatcher = (car: Car) => (other: Car) => other[key] === car[key];
  return {
    listRef,
    getLoadedVehicles,
    selectedVehicles,
    setSelectedVehicles: (cars: readonly Car[]) => void changeSelection(() => cars),
    isSelected: (car: Car) => selectedVehicles.some(createVehicleMatcher(car)),
    /** Returns the selection after a tap. A tap on a selected vehicle deselects it. */
    getSelectionAfterTap: (car: Car) =>
      getLatest().some(createVehicleMatcher(car))
        ? getLatest().filter((other) => !createVehicleMatcher(car)(other))
        : [...getLatest(), car],
    /** Returns the latest data of the selected vehicles, for requests. A vehicle may have a different driver by now. */
    getLatestSelection: () => getLatest().map((car) => getLoadedVehicles().find(createVehicleMatcher(car)) ?? car),
  };
}
