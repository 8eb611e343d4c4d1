import { useEffect, useRef } from 'react';

import { SourcePlaceInputs } from './SourcePlaceInputs';

export type SearchedPlaces = { startAddress: string; endAddress: string };
type PlaceSearchFieldsProps = {
  /** `isEmptied` is true if the user has just cleared a place. */
  onPlacesChange: (places: SearchedPlaces, isEmptied: boolean) => unknown;
  /** How long to wait after the last keystroke before filtering the list, in milliseconds. */
  delayMs?: number;
};

/** Fields that filter a list by start and destination. Both are passed together, once the user has stopped typing. */
export function PlaceSearchFields({ onPlacesChange, delayMs = 300 }: PlaceSearchFieldsProps) {
  const places = useRef<SearchedPlaces>({ startAddress: '', endAddress: '' });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function type(end: keyof SearchedPlaces, text: string) {
    const now = { ...places.current, [end]: text.trim() };
    places.current = now;
    clearTimeout(timer.current);
    // A cleared field takes effect immediately, because the user is not typing.
    timer.current = setTimeout(() => onPlacesChange(now, !text), text ? delayMs : 0);
  }
  return (
    <SourcePlaceInputs
      onChangeStart={(text) => type('startAddress', text)}
      onChangeEnd={(text) => type('endAddress', text)}
    />
  );
}
