import type { ReactNode } from 'react';

import { type Edge, SlideLayer } from './SlideLayer';
import { usePropsValue } from './usePropsValue';

type QVPopupProps = {
  /** The edge at which the content sits; the left one for anything else. */
  mode?: Edge | (string & {});
  /** When given, the screen decides whether it is shown. */
  visible?: boolean;
  defaultVisible?: boolean;
  onChange?: (isShown: boolean) => unknown;
  children?: ReactNode;
};

const isEdge = (mode: string): mode is Edge => ['left', 'right', 'top', 'bottom'].includes(mode);

/** A panel that slides in from an edge of the screen. */
export function QVPopup({ mode = 'left', visible, defaultVisible = false, onChange, children }: QVPopupProps) {
  const [isShown, setIsShown] = usePropsValue({ value: visible, defaultValue: defaultVisible, onChange });
  return (
    <SlideLayer
      edge={isEdge(mode) ? mode : 'left'}
      visible={isShown}
      over="screen"
      onBackdrop={() => setIsShown(false)}
    >
      {children}
    </SlideLayer>
  );
}
