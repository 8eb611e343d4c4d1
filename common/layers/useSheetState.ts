import { useState } from 'react';

/** The state of a sheet, which is reset each time the sheet opens. */
export function useSheetState<State>(visible: boolean, initialState: State) {
  const [state, setState] = useState(initialState);
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setState(initialState);
  }
  return [state, setState] as const;
}
