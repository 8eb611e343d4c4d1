import { type ReactElement, useSyncExternalStore } from 'react';
import { Keyboard, Platform } from 'react-native';

import { frontChanged } from '../tapGuard';

export type Dialog = {
  id: number;
  element: ReactElement;
  onBack?: () => void;
  /** The phone's back key does not close it. */
  stays?: boolean;
};

let shown: Dialog[] = [];
let lastId = 0;
/** How many pages of the system itself lie over the app. */
let systemPages = 0;
const watchers = new Set<() => void>();
const tellAll = () => watchers.forEach((tell) => tell());

function show(dialogs: Dialog[]) {
  shown = dialogs;
  frontChanged();
  tellAll();
}

export const shownDialogs = () => shown;

export function watchDialogs(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

const isOpen = () => shown.length > 0;
/** Whether the phone asks the user something. */
export const useDialogOpen = () => useSyncExternalStore(watchDialogs, isOpen, isOpen);

const isCovered = () => systemPages > 0;
/** Whether a page of the system lies, or has just lain, over the app without hiding it. */
export const useSystemPage = () => useSyncExternalStore(watchDialogs, isCovered, isCovered);

/**
 * Opens a page of the system, such as the album, and waits for its answer. On an iPhone it lies in the app's own window,
 * where the lock of a page that waits would come to lie above it and take all touches; in a browser, beside the page.
 */
export async function askSystem<Answer>(open: () => Promise<Answer>) {
  if (Platform.OS === 'android') return open();
  systemPages++;
  tellAll();
  try {
    return await open();
  } finally {
    systemPages--;
    tellAll();
  }
}

/** Shows a dialog above everything until the returned function is called; `onBack` is what the phone's back key does. */
export function addDialog(element: ReactElement, onBack?: () => void, stays?: boolean) {
  const id = ++lastId;
  // An iPhone leaves it open, and what lies at the foot of the screen behind it.
  Keyboard.dismiss();
  show([...shown, { id, element, onBack, stays }]);
  return () => show(shown.filter((dialog) => dialog.id !== id));
}

/** Closes everything, as the back key would. */
export function closeDialogs() {
  const open = shown;
  show([]);
  open.forEach(({ onBack }) => onBack?.());
}

/** Shows a dialog until it answers; the phone's back key answers with nothing, unless the dialog stays. */
export const askDialog = <Answer>(draw: (answer: (value?: Answer) => void) => ReactElement, stays?: boolean) =>
  new Promise<Answer | undefined>((resolve) => {
    const answer = (value?: Answer) => {
      close();
      resolve(value);
    };
    const close = addDialog(draw(answer), () => answer(), stays);
  });
