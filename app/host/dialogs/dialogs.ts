import type { ReactElement } from 'react';
import { Keyboard, Platform } from 'react-native';

import { createSharedState } from '../createSharedState';
import { guardTapsAfterLayerChange } from '../tapGuard';

export type DialogEntry = {
  id: number;
  element: ReactElement;
  onBack?: () => void;
  /** Whether the phone's back button leaves the dialog open. */
  ignoresBackKey?: boolean;
};

const dialogs = createSharedState<DialogEntry[]>([]);
let lastId = 0;
/** Number of system pages that are open on top of the app. */
const systemPageCount = createSharedState(0);

function setDialogs(openDialogs: DialogEntry[]) {
  guardTapsAfterLayerChange();
  dialogs.set(openDialogs);
}

export const useDialogs = dialogs.use;
/** Whether an `app/host` dialog is open. */
export const useIsHostDialogOpen = () => useDialogs().length > 0;
/**
 * Whether a system page, such as the photo library, is open, or its result is still being read. Without this, the
 * spinner of `Lock` would cover the photo library on an iPhone, and appear behind the file chooser in a browser. Always
 * false on Android.
 */
export const useIsSystemPageOpen = () => systemPageCount.use() > 0;

/** Opens a system page, such as the photo library, and waits for its result. */
export async function openSystemPage<Result>(open: () => Promise<Result>) {
  // On Android, the app can't cover a system page.
  if (Platform.OS === 'android') return open();
  systemPageCount.set(systemPageCount.get() + 1);
  try {
    return await open();
  } finally {
    systemPageCount.set(systemPageCount.get() - 1);
  }
}

/**
 * Shows a dialog on top of everything and returns a function that closes it. The phone's back button calls `onBack`.
 */
export function addDialog(element: ReactElement, onBack?: () => void, ignoresBackKey?: boolean) {
  const id = ++lastId;
  // Otherwise an iPhone leaves the keyboard open, which covers the lower part of the dialog.
  Keyboard.dismiss();
  setDialogs([...dialogs.get(), { id, element, onBack, ignoresBackKey }]);
  return () => setDialogs(dialogs.get().filter((dialog) => dialog.id !== id));
}

/**
 * Closes all dialogs, even those that the back button leaves open. Calls their `onBack`, so that whoever opened them
 * gets a reply.
 */
export function closeAllDialogs() {
  const openDialogs = dialogs.get();
  setDialogs([]);
  openDialogs.forEach(({ onBack }) => onBack?.());
}

/**
 * Closes all dialogs that the phone's back button can close. Used when the page that opened them is no longer needed.
 */
export const closeDismissibleDialogs = () =>
  dialogs.get().forEach(({ onBack, ignoresBackKey }) => (ignoresBackKey ? undefined : onBack?.()));

/**
 * Shows a dialog and returns its answer. The phone's back button closes it without an answer, unless the dialog
 * `ignoresBackKey`.
 */
export const showDialog = <Result>(
  renderDialog: (closeWith: (value?: Result) => void) => ReactElement,
  ignoresBackKey?: boolean,
) =>
  new Promise<Result | undefined>((resolve) => {
    const closeWith = (value?: Result) => {
      close();
      resolve(value);
    };
    const close = addDialog(renderDialog(closeWith), () => closeWith(), ignoresBackKey);
  });
