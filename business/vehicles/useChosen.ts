import { useRef } from 'react';

import { type ListHandle, useFormRecord } from '@/common';

/**
 * The vehicles that a user has chosen from a list, also under its former searches. They are known by their `key` alone: what
 * goes out is their `newest` row, in which another driver may stand by now.
 */
export function useChosen<Car>(key: keyof Car & string) {
  const list = useRef<ListHandle<Car>>(null);
  // A quick second tap, or an answer of the list, can come before the first one is drawn.
  const [chosen, change, now] = useFormRecord((): readonly Car[] => []);
  const loaded = () => list.current?.state.dataSource ?? [];
  const isSame = (car: Car) => (other: Car) => other[key] === car[key];
  return {
    list,
    loaded,
    chosen,
    choose: (cars: readonly Car[]) => void change(() => cars),
    isChosen: (car: Car) => chosen.some(isSame(car)),
    /** The choice after a tap, which takes a chosen one out again. */
    toggled: (car: Car) => (now().some(isSame(car)) ? now().filter((other) => !isSame(car)(other)) : [...now(), car]),
    newest: () => now().map((car) => loaded().find(isSame(car)) ?? car),
  };
}
