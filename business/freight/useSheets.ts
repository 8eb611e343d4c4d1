import { useState } from 'react';

/** The sheets of a form. At most one is open, and a selection in it closes it. */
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
