import { type ReactElement, useSyncExternalStore } from 'react';

import { frontChanged } from '../tapGuard';

export type Dialog = { id: number; element: ReactElement; onBack?: () => void };

let shown: Dialog[] = [];
let lastId = 0;
const watchers = new Set<() => void>();

function show(dialogs: Dialog[]) {
  shown = dialogs;
  frontChanged();
  watchers.forEach((tell) => tell());
}

export const shownDialogs = () => shown;

export function watchDialogs(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

const isOpen = () => shown.length > 0;
/** Whether the phone asks the user something. */
export const useDialogOpen = () => useSyncExternalStore(watchDialogs, isOpen, isOpen);

/** Shows a dialog above everything until the returned function is called; `onBack` is what the phone's back key does. */
export function addDialog(element: ReactElement, onBack?: () => void) {
  const id = ++lastId;
  show([...shown, { id, element, onBack }]);
  return () => show(shown.filter((dialog) => dialog.id !== id));
}

/** Closes everything, as the back key would. */
export function closeDialogs() {
  const open = shown;
  show([]);
  open.forEach(({ onBack }) => onBack?.());
}

/** Shows a dialog until it answers; the phone's back key answers with nothing. */
export const askDialog = <Answer>(draw: (answer: (value?: Answer) => void) => ReactElement) =>
  new Promise<Answer | undefined>((resolve) => {
    const answer = (value?: Answer) => {
      close();
      resolve(value);
    };
    const close = addDialog(draw(answer), () => answer());
  });
