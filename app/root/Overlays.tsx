import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { api } from '@/app/api';
import { connectHost, nextLayerNumber, type RegionCodes } from '@/app/host';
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
import { setNoticeComponent } from '@/common/overlays/AppModal';
import { MessageBox } from '@/common/overlays/MessageBox';
import { MessageBoxBig } from '@/common/overlays/MessageBoxBig';
import { Overlay } from '@/common/overlays/Overlay';
import { Tip } from '@/common/overlays/Tip';
import { Lock } from '@/common/page/Lock';
import type { Progress } from '@/common/page/LockLayer';

// Let the host layer show its messages as the app's toasts.
connectHost({
  tip,
  setProgressText: (text) => (text ? showProgress(text) : endProgress()),
  turn2MapApp: _.turn2MapApp,
  /** Returns the codes that the platform uses for a province, city and district. The phone does not know them. */
  async regionCodes({ latitude, longitude }) {
    const reply = await api.salesman.getAddressDetail<RegionCodes>({ latitude, longitude });
    return reply.success && reply.data ? reply.data : undefined;
  },
});

type Notice = { id: number; text?: string; icon?: unknown };
type Shown<Props> = ({ id: number } & Props) | null;

/** Returns how long it takes to read a toast, in milliseconds. */
const readingTime = (text = '') => Math.max(2000, text.length * 120);

let lastId = 0;
// A new id mounts a new dialog, so that it keeps no state from the previous dialog.
const shown = <Props extends { isVisible: boolean }>({ isVisible, ...props }: Props) =>
  isVisible ? { id: ++lastId, ...props } : null;

/** The toasts, dialogs and layers that pages show through the event bus. */
export function Overlays() {
  const [notice, setNotice] = useState<Notice | null>(null);
  const [endNotice] = useState(
    () => (text: string) => setNotice((previous) => (previous?.text === text ? null : previous)),
  );
  const [progress, setProgress] = useState<Progress | null>(null);
  const [box, setBox] = useState<Shown<MessageBoxProps>>(null);
  const [bigBox, setBigBox] = useState<Shown<MessageBoxBigProps>>(null);
  const [layer, setLayer] = useState<OverlayProps>({});

  useLayoutEffect(() => {
    connectHost({ hideTip: () => setNotice(null) });
    return msg.listen({
      'app:tip': ({ minor, ...payload }) =>
        setNotice((previous) => (minor && previous) || { id: ++lastId, ...payload }),
      'app:selfTip': (payload) =>
        setProgress(payload.isVisible ? { ...payload, layerNumber: nextLayerNumber() } : null),
      'app:messageBox': (payload) => {
        if (payload.isVisible) {
          Keyboard.dismiss();
          // Close the toast, because the dialog says the same thing in more detail.
          setNotice(null);
        }
        const next = shown(payload);
        // Several replies may open the same dialog. If the user is about to tap a button there, the dialog must stay as
        // it is.
        const isSame = (box: typeof next) => box?.title === next?.title && box?.text === next?.text;
        setBox((box) => (box && next && isSame(box) ? { ...next, id: box.id } : next));
      },
      'app:messageBoxBig': (payload) => setBigBox(shown(payload)),
      'app:overlayShow': setLayer,
    });
  }, []);

  return (
    <>
      <Overlay {...layer} />
      {bigBox && <MessageBoxBig key={bigBox.id} {...bigBox} />}
      {box && <MessageBox key={box.id} {...box} />}
      <Lock progress={progress} hideToast={endNotice} />
      {notice && (
        <Tip
          key={notice.id}
          visible
          text={notice.text}
          time={readingTime(notice.text)}
          icon={notice.icon}
          onTipDisappear={() => setNotice(null)}
        />
      )}
    </>
  );
}

setNoticeComponent(Overlays);
