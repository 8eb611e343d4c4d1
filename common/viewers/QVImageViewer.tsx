import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { lazyView } from '@/app/host/views/lazyView';

import { AppModal } from '../overlays/AppModal';
import { LightContentStatusBar } from '../page/safeArea';

import type { PictureGalleryProps } from './PictureGallery';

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

const PictureGallery = lazyView<PictureGalleryProps>(() =>
  import('./PictureGallery').then((file) => file.PictureGallery),
);

/** Shows pictures in full-screen mode. The user can zoom in and swipe through them. */
export function QVImageViewer({ visible = false, imageUrls = [], imageUris, index = 0, ...props }: QVImageViewerProps) {
  const urls = imageUris ? imageUris.map(({ uri }) => uri) : imageUrls.map(({ url }) => url);
  const close = () => void props.onClose?.();
  return (
    <>
      {/* Rendered next to the modal, because the modal copies the style of the status bar when it opens. */}
      {visible ? <LightContentStatusBar /> : null}
      <AppModal visible={visible} animationType="fade" onRequestClose={close}>
        {visible ? (
          <PictureGallery {...props} urls={urls} initialIndex={index} onClose={close} style={styles.gallery} />
        ) : null}
      </AppModal>
    </>
  );
}

const styles = StyleSheet.create({ gallery: { flex: 1, backgroundColor: '#000' } });
