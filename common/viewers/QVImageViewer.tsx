import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { onDemand } from '@/app/host/views/onDemand';

import { AppModal } from '../overlays/AppModal';
import { LightStatusBar } from '../page/edges';

import type { PictureShowProps } from './PictureShow';

type QVImageViewerProps = {
  visible?: boolean;
  imageUrls?: readonly { url: string }[];
  /** The same in another form; it wins. */
  imageUris?: readonly { uri: string }[];
  /** Position of the picture shown first. */
  index?: number;
  /** A cross closes it instead of a text. */
  closeIcon?: boolean;
  closeText?: string;
  onClose?: () => unknown;
  /** The user has turned to another picture. */
  onChange?: (index?: number) => unknown;
  renderFooter?: (index: number) => ReactNode;
};

const PictureShow = onDemand<PictureShowProps>(() => import('./PictureShow').then((file) => file.PictureShow));

/** Shows pictures on the whole screen, to zoom and to turn over. */
export function QVImageViewer({ visible = false, imageUrls = [], imageUris, index = 0, ...props }: QVImageViewerProps) {
  const addresses = imageUris ? imageUris.map(({ uri }) => uri) : imageUrls.map(({ url }) => url);
  const close = () => void props.onClose?.();
  return (
    <>
      {/* Beside the window, which takes over how the clock looks as it opens. */}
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
