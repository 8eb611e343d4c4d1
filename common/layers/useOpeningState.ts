import { useState } from 'react';

/** The state of a sheet, which is reset each time the sheet opens. */
export function useOpeningState<State>(visible: boolean, first: State) {
  const [state, setState] = useState(first);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setState(first);
  }
  return [state, setState] as const;
}
