import { useState } from 'react';

/** Manages the sheets of a form. At most one sheet is open, and it closes when the user selects something. */
export function useSheets<Sheet extends string, Form>(onChange: (change: Partial<Form>) => unknown) {
  const [sheet, open] = useState<Sheet>();
  const close = () => open(undefined);
  return {
    open,
    dialog: (name: Sheet) => ({ visible: sheet === name, changeVisible: close }),
    take(change: Partial<Form>) {
      close();
      onChange(change);
    },
  };
}
