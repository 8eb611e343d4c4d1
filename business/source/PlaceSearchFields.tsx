import { useEffect, useRef } from 'react';

import { SourcePlaceInputs } from './SourcePlaceInputs';

export type SearchedPlaces = { startAddress: string; endAddress: string };
type PlaceSearchFieldsProps = {
  /** `wasPlaceCleared` is true if the user has just cleared one of the two places. */
  onPlacesChange: (places: SearchedPlaces, wasPlaceCleared: boolean) => unknown;
  /** How long to wait after the last keystroke before filtering the list, in milliseconds. */
  delayMs?: number;
};

/** Fields that filter a list by start and destination. Both are passed together, once the user has stopped typing. */
export function PlaceSearchFields({ onPlacesChange, delayMs = 300 }: PlaceSearchFieldsProps) {
  const placesRef = useRef<SearchedPlaces>({ startAddress: '', endAddress: '' });
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timerRef.current), []);

  function changePlace(field: keyof SearchedPlaces, text: string) {
    const newPlaces = { ...placesRef.current, [field]: text.trim() };
    placesRef.current = newPlaces;
    clearTimeout(timerRef.current);
    // A cleared field takes effect immediately, because the user is not typing.
    timerRef.current = setTimeout(() => onPlacesChange(newPlaces, !text), text ? delayMs : 0);
  }
  return (
    <SourcePlaceInputs
      onChangeStart={(text) => changePlace('startAddress', text)}
      onChangeEnd={(text) => changePlace('endAddress', text)}
    />
  );
}
