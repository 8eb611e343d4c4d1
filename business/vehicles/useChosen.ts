import { useRef } from 'react';

import { type ListHandle, useFormRecord } from '@/common';

/** Manages the vehicles that a user has selected from a list, including those from earlier searches. */
export function useChosen<Car>(key: keyof Car & string) {
  const list = useRef<ListHandle<Car>>(null);
  // Handlers use `now()` instead of `chosen`, because a quick second tap or a reloaded list can arrive before the first
  // tap is rendered.
  const [chosen, change, now] = useFormRecord((): readonly Car[] => []);
  const loaded = () => list.current?.state.dataSource ?? [];
  const isSame = (car: Car) => (other: Car) => other[key] === car[key];
  return {
    list,
    loaded,
    chosen,
    choose: (cars: readonly Car[]) => void change(() => cars),
    isChosen: (car: Car) => chosen.some(isSame(car)),
    /** Returns the selection after a tap. A tap on a selected vehicle deselects it. */
    toggled: (car: Car) => (now().some(isSame(car)) ? now().filter((other) => !isSame(car)(other)) : [...now(), car]),
    /** Returns the latest data of the selected vehicles, for requests. A vehicle may have a different driver by now. */
    newest: () => now().map((car) => loaded().find(isSame(car)) ?? car),
  };
}
