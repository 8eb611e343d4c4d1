import { useRef, useState } from 'react';

import type { ListHandle } from '../lists/QVListView';

/**
 * The vehicles that a user has chosen from a list, also under its former searches. They are known by their `key` alone: what
 * goes out is their `newest` row, in which another driver may stand by now.
 */
export function useChosen<Car>(key: keyof Car & string) {
  const list = useRef<ListHandle<Car>>(null);
  const [chosen, choose] = useState<readonly Car[]>([]);
  const loaded = () => list.current?.state.dataSource ?? [];
  const isSame = (car: Car) => (other: Car) => other[key] === car[key];
  const isChosen = (car: Car) => chosen.some(isSame(car));
  return {
    list,
    loaded,
    chosen,
    choose,
    isChosen,
    /** The choice after a tap, which takes a chosen one out again. */
    toggled: (car: Car) => (isChosen(car) ? chosen.filter((other) => !isSame(car)(other)) : [...chosen, car]),
    newest: () => chosen.map((car) => loaded().find(isSame(car)) ?? car),
  };
}
