import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { api } from '@/app/api';
import { connectHost, createSequenceNumber } from '@/app/host';
import {
  endProgress,
  type MessageBoxBigProps,
  type MessageBoxProps,
  msg,
  type OverlayProps,
  showProgress,
  tip,
} from '@/app/navigation';
import { _ } from '@/app/utils';
import { setOverlaysComponent } from '@/common/overlays/AppModal';
import { MessageBox } from '@/common/overlays/MessageBox';
import { MessageBoxBig } from '@/common/overlays/MessageBoxBig';
import { Overlay } from '@/common/overlays/Overlay';
import { Tip } from '@/common/overlays/Tip';
import { Lock } from '@/common/page/Lock';
import type { ProgressMessage } from '@/common/page/LockLayer';

// Let the host layer show its messages as the app's toasts.
connectHost({
  tip,
  setProgressText: (text) => (text ? showProgress(text) : endProgress()),
  turn2MapApp: _.turn2MapApp,
  /** Returns the codes that the platform uses for a province, city and district. The phone does not know them. */
  async loadRegionCodes({ latitude, longitude }) {
    const reply = await api.salesman.getAddressDetail({ latitude, longitude });
    return reply.success && reply.data ? reply.data : undefined;
  },
});

type Toast = { id: number; text?: string; icon?: unknown };
type DialogState<Props> = ({ id: number } & Props) | null;

/** Returns how long it takes to read a toast, in milliseconds. */
const getReadingTimeMs = (text = '') => Math.max(2000, text.length * 120);

let lastId = 0;
// A new id mounts a new dialog, so that it keeps no state from the previous dialog.
const toDialogState = <Props extends { isVisible: boolean }>({ isVisible, ...props }: Props) =>
  isVisible ? { id: ++lastId, ...props } : null;

/** The toasts, dialogs and layers that pages show through the event bus. */
export function Overlays() {
  const [toast, setToast] = useState<Toast | null>(null);
  const [hideToast] = useState(
    () => (text: string) => setToast((previous) => (previous?.text === text ? null : previous)),
  );
  const [progress, setProgress] = useState<ProgressMessage | null>(null);
  const [box, setBox] = useState<DialogState<MessageBoxProps>>(null);
  const [bigBox, setBigBox] = useState<DialogState<MessageBoxBigProps>>(null);
  const [layer, setLayer] = useState<OverlayProps>({});

  useLayoutEffect(() => {
    connectHost({ hideTip: () => setToast(null) });
    return msg.listen({
      'app:tip': ({ isMinor, ...payload }) =>
        setToast((previous) => (isMinor && previous) || { id: ++lastId, ...payload }),
      'app:selfTip': (payload) =>
        setProgress(payload.isVisible ? { ...payload, layerNumber: createSequenceNumber() } : null),
      'app:messageBox': (payload) => {
        if (payload.isVisible) {
          Keyboard.dismiss();
          // Close the toast, because the dialog says the same thing in more detail.
          setToast(null);
        }
        const nextDialog = toDialogState(payload);
        // Several replies may open the same dialog. If the user is about to tap a button there, the dialog must stay as
        // it is.
        const isSameDialog = (other: typeof nextDialog) =>
          other?.title === nextDialog?.title && other?.text === nextDialog?.text;
        setBox((previous) =>
          previous && nextDialog && isSameDialog(previous) ? { ...nextDialog, id: previous.id } : nextDialog,
        );
      },
      'app:messageBoxBig': (payload) => setBigBox(toDialogState(payload)),
      'app:overlayShow': setLayer,
    });
  }, []);

  return (
    <>
      <Overlay {...layer} />
      {bigBox && <MessageBoxBig key={bigBox.id} {...bigBox} />}
      {box && <MessageBox key={box.id} {...box} />}
      <Lock progress={progress} hideToast={hideToast} />
      {toast && (
        <Tip
          key={toast.id}
          visible
          text={toast.text}
          time={getReadingTimeMs(toast.text)}
          icon={toast.icon}
          onTipDisappear={() => setToast(null)}
        />
      )}
    </>
  );
}

setOverlaysComponent(Overlays);
