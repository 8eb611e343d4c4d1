import { useEffect, useRef } from 'react';

import { SlideLayer } from '../layers/SlideLayer';

import { keyboardColor, QVVehicleKeyBordView, type QVVehicleKeyBordViewProps } from './QVVehicleKeyBordView';

type QVVehicleKeyBordProps = QVVehicleKeyBordViewProps & {
  /** The screen hides the keyboard in `onClose`. */
  isVisible?: boolean;
  /** The keyboard has come. */
  onShowStart?: () => unknown;
  /** The keyboard has gone. */
  onShowEnd?: () => unknown;
};

/** The plate keyboard at the lower edge of the window; a tap beside it closes it. */
export function QVVehicleKeyBord({ isVisible = false, onShowStart, onShowEnd, ...keyboard }: QVVehicleKeyBordProps) {
  const wasVisible = useRef(false);
  useEffect(() => {
    if (wasVisible.current === isVisible) return;
    wasVisible.current = isVisible;
    if (isVisible) onShowStart?.();
    else onShowEnd?.();
  });

  return (
    <SlideLayer
      visible={isVisible}
      onBackdrop={() => keyboard.onClose?.()}
      backdropColor="transparent"
      edgeColor={keyboardColor}
    >
      <QVVehicleKeyBordView {...keyboard} />
    </SlideLayer>
  );
}
