import { useEffect, useRef } from 'react';

import { SourcePlaceInputs } from './SourcePlaceInputs';

export type Places = { startAddress: string; endAddress: string };
type TypedPlacesProps = {
  /** `isEmptied` is true if the user has just cleared a place. */
  onPlaces: (places: Places, isEmptied: boolean) => unknown;
  /** How long to wait after the last keystroke before filtering the list, in milliseconds. */
  pause?: number;
};

/** Fields that filter a list by start and destination. Both are passed together, once the user has stopped typing. */
export function TypedPlaces({ onPlaces, pause = 300 }: TypedPlacesProps) {
  const places = useRef<Places>({ startAddress: '', endAddress: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function type(end: keyof Places, text: string) {
    const now = { ...places.current, [end]: text.trim() };
    places.current = now;
    clearTimeout(timer.current);
    // A cleared field takes effect immediately, because the user is not typing.
    timer.current = setTimeout(() => onPlaces(now, !text), text ? pause : 0);
  }
  return (
    <SourcePlaceInputs
      onChangeStart={(text) => type('startAddress', text)}
      onChangeEnd={(text) => type('endAddress', text)}
    />
  );
}
