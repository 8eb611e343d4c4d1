import { useState } from 'react';

/** Manages the sheets of a form. At most one sheet is open, and it closes when the user selects something. */
export function useSheets<Sheet extends string, Form>(onChange: (change: Partial<Form>) => unknown) {
  const [sheet, openSheet] = useState<Sheet>();
  const close = () => openSheet(undefined);
  return {
    openSheet,
    getSheetProps: (name: Sheet) => ({ visible: sheet === name, changeVisible: close }),
    applyChange(change: Partial<Form>) {
      close();
      onChange(change);
    },
  };
}
