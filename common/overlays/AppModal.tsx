import type { ComponentType } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { pressBackKey, useLayerBackKey } from '@/app/host';
import { isAndroid } from '@/app/theme';

import { AppliedInsetsContext } from '../page/safeArea';
import { useIsPageFocused } from '../page/useIsPageFocused';

let OverlaysComponent: ComponentType | undefined;

/** Sets the component that shows toasts and dialogs. The app's root calls this. */
export function setOverlaysComponent(component: ComponentType) {
  OverlaysComponent = component;
}

/**
 * A window on top of the page. On Android, it would hide the app's toasts and dialogs, so they are rendered inside it
 * as well.
 */
export function AppModal({ children, ...props }: ModalProps) {
  // Hide this window when another page opens automatically, for example from a notification: it would cover that page.
  const visible = useIsPageFocused() && props.visible !== false;
  // Android reports the back button only to this window, even though something newer may be open in it, such as a
  // dialog.
  useLayerBackKey(visible, () => props.onRequestClose?.(undefined as never));
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={visible}
      {...(isAndroid && { onRequestClose: pressBackKey })}
    >
      <AppliedInsetsContext.Provider value={null}>
        {children}
        {isAndroid && OverlaysComponent ? <OverlaysComponent /> : null}
      </AppliedInsetsContext.Provider>
    </Modal>
  );
}
