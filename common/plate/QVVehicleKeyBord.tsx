import { useEffect, useRef } from 'react';

import { SlideLayer } from '../layers/SlideLayer';

import { keyboardColor, QVVehicleKeyBordView, type QVVehicleKeyBordViewProps } from './QVVehicleKeyBordView';

type QVVehicleKeyBordProps = QVVehicleKeyBordViewProps & {
  /** The page sets this to false in `onClose`. */
  isVisible?: boolean;
  /** Called when the keyboard has opened. */
  onShowStart?: () => unknown;
  /** Called when the keyboard has closed. */
  onShowEnd?: () => unknown;
};

/** The plate keyboard at the bottom of the window. A tap outside closes it. */
export function QVVehicleKeyBord({
  isVisible = false,
  onShowStart,
  onShowEnd,
  ...keyboardProps
}: QVVehicleKeyBordProps) {
  const wasVisibleRef = useRef(false);
  useEffect(() => {
    if (wasVisibleRef.current === isVisible) return;
    wasVisibleRef.current = isVisible;
    if (isVisible) onShowStart?.();
    else onShowEnd?.();
  });

  return (
    <SlideLayer
      visible={isVisible}
      onBackdropPress={() => keyboardProps.onClose?.()}
      backdropColor="transparent"
      insetColor={keyboardColor}
    >
      <QVVehicleKeyBordView {...keyboardProps} />
    </SlideLayer>
  );
}
