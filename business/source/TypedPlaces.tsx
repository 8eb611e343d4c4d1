import { useEffect, useRef } from 'react';

import { SourcePlaceInputs } from './SourcePlaceInputs';

export type Places = { startAddress: string; endAddress: string };
type TypedPlacesProps = {
  /** `isEmptied` when the last thing that the user did was to empty a place. */
  onPlaces: (places: Places, isEmptied: boolean) => unknown;
  /** Milliseconds without a keystroke after which the text counts. */
  pause?: number;
};

/** From where to where a list is narrowed: both places are told together, once the user has stopped typing. */
export function TypedPlaces({ onPlaces, pause = 300 }: TypedPlacesProps) {
  const places = useRef<Places>({ startAddress: '', endAddress: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function type(end: keyof Places, text: string) {
    const now = { ...places.current, [end]: text.trim() };
    places.current = now;
    clearTimeout(timer.current);
    // An emptied field has nothing to wait for.
    timer.current = setTimeout(() => onPlaces(now, !text), text ? pause : 0);
  }
  return (
    <SourcePlaceInputs
      onChangeStart={(text) => type('startAddress', text)}
      onChangeEnd={(text) => type('endAddress', text)}
    />
  );
}
