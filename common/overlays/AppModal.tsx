import type { ComponentType } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { pressBackKey, useLayerBackKey } from '@/app/host';
import { isAndroid } from '@/app/theme';

import { KeptEdges } from '../page/edges';
import { useIsInFront } from '../page/useIsInFront';

let Notices: ComponentType | undefined;

/** The root gives what shows its notices and boxes. */
export function setNotices(component: ComponentType) {
  Notices = component;
}

/**
 * A window above the page. On Android the page's notices would stay hidden below it, so they are drawn in it as well: a
 * form in a sheet has to be able to say what is missing. It is there only while its page is in front: what opens by
 * itself, such as the page of a notification, would lie behind it.
 */
export function AppModal({ children, ...props }: ModalProps) {
  const visible = useIsInFront() && props.visible !== false;
  // Android gives the key to this window alone, though something newer may lie in it, such as a box.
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
      <KeptEdges.Provider value={null}>
        {children}
        {isAndroid && Notices ? <Notices /> : null}
      </KeptEdges.Provider>
    </Modal>
  );
}
