import type { ReactElement } from 'react';
import { Keyboard, Platform } from 'react-native';

import { sharedValue } from '../sharedValue';
import { frontChanged } from '../tapGuard';

export type Dialog = {
  id: number;
  element: ReactElement;
  onBack?: () => void;
  /** The phone's back key does not close it. */
  stays?: boolean;
};

const dialogs = sharedValue<Dialog[]>([]);
let lastId = 0;
/** How many pages of the system itself lie over the app. */
const systemPages = sharedValue(0);

function show(shown: Dialog[]) {
  frontChanged();
  dialogs.set(shown);
}

export const useDialogs = dialogs.use;
/** Whether the phone asks the user something. */
export const useDialogOpen = () => useDialogs().length > 0;
/** Whether a page of the system lies, or has just lain, over the app without hiding it. */
export const useSystemPage = () => systemPages.use() > 0;

/**
 * Opens a page of the system, such as the album, and waits for its answer. On an iPhone it lies in the app's own window,
 * where the lock of a page that waits would come to lie above it and take all touches; in a browser, beside the page.
 */
export async function askSystem<Answer>(open: () => Promise<Answer>) {
  if (Platform.OS === 'android') return open();
  systemPages.set(systemPages.get() + 1);
  try {
    return await open();
  } finally {
    systemPages.set(systemPages.get() - 1);
  }
}

/** Shows a dialog above everything until the returned function is called; `onBack` is what the phone's back key does. */
export function addDialog(element: ReactElement, onBack?: () => void, stays?: boolean) {
  const id = ++lastId;
  // An iPhone leaves it open, and what lies at the foot of the screen behind it.
  Keyboard.dismiss();
  show([...dialogs.get(), { id, element, onBack, stays }]);
  return () => show(dialogs.get().filter((dialog) => dialog.id !== id));
}

/** Closes everything, as the back key would. */
export function closeDialogs() {
  const open = dialogs.get();
  show([]);
  open.forEach(({ onBack }) => onBack?.());
}

/** Closes all that the phone's back key would: what the page below has asked is over. */
export const dismissDialogs = () => dialogs.get().forEach(({ onBack, stays }) => (stays ? undefined : onBack?.()));

/** Shows a dialog until it answers; the phone's back key answers with nothing, unless the dialog stays. */
export const askDialog = <Answer>(draw: (answer: (value?: Answer) => void) => ReactElement, stays?: boolean) =>
  new Promise<Answer | undefined>((resolve) => {
    const answer = (value?: Answer) => {
      close();
      resolve(value);
    };
    const close = addDialog(draw(answer), () => answer(), stays);
  });
