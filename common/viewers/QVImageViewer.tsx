import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { onDemand } from '@/app/host/views/onDemand';

import { AppModal } from '../overlays/AppModal';
import { LightStatusBar } from '../page/edges';

import type { PictureShowProps } from './PictureShow';

type QVImageViewerProps = {
  visible?: boolean;
  imageUrls?: readonly { url: string }[];
  /** The pictures, if their URLs are in the field `uri` instead of `url`. If this is set, `imageUrls` is ignored. */
  imageUris?: readonly { uri: string }[];
  /** The index of the picture that is shown first. */
  index?: number;
  /** Whether the close button is a cross instead of text. */
  closeIcon?: boolean;
  closeText?: string;
  onClose?: () => unknown;
  /** Called when the user has switched to another picture. */
  onChange?: (index?: number) => unknown;
  renderFooter?: (index: number) => ReactNode;
};

const PictureShow = onDemand<PictureShowProps>(() => import('./PictureShow').then((file) => file.PictureShow));

/** Shows pictures in full-screen mode. The user can zoom in and swipe through them. */
export function QVImageViewer({ visible = false, imageUrls = [], imageUris, index = 0, ...props }: QVImageViewerProps) {
  const addresses = imageUris ? imageUris.map(({ uri }) => uri) : imageUrls.map(({ url }) => url);
  const close = () => void props.onClose?.();
  return (
    <>
      {/* Rendered next to the modal, because the modal copies the style of the status bar when it opens. */}
      {visible ? <LightStatusBar /> : null}
      <AppModal visible={visible} animationType="fade" onRequestClose={close}>
        {visible ? (
          <PictureShow {...props} addresses={addresses} first={index} onClose={close} style={styles.show} />
        ) : null}
      </AppModal>
    </>
  );
}

const styles = StyleSheet.create({ show: { flex: 1, backgroundColor: '#000' } });
