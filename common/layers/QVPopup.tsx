import type { ReactNode } from 'react';

import { type Edge, SlideLayer } from './SlideLayer';
import { usePropsValue } from './usePropsValue';

type QVPopupProps = {
  /** The edge where the content is shown. Any other value means the left edge. */
  mode?: Edge | (string & {});
  /** If set, the page controls whether the panel is shown. */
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
      covers="screen"
      onBackdropPress={() => setIsShown(false)}
    >
      {children}
    </SlideLayer>
  );
}
