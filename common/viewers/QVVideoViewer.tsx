/*
 * Puts a `Video` on a black backdrop in a modal, with a close button on top. The viewer keeps no
 * state of its own: closing only calls `onClose`, and it stays open until the caller sets
 * `visible` to false.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lazyView } from '@/app/host/views/lazyView';
import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';
import { AppModal } from '../overlays/AppModal';
import { LightContentStatusBar } from '../page/safeArea';

import type { VideoProps } from './Video';

type QVVideoViewerProps = {
  visible?: boolean;
  /**
   * Without a source, only the backdrop and the close button appear.
   */
  source?: { uri: string };
  onClose?: () => unknown;
  closeIcon?: boolean;
};

/**
 * Only the type is imported statically, so that the player's module is left to the dynamic import.
 */
const Video = lazyView<VideoProps>(() => import('./Video').then((file) => file.Video));

/** Plays a video in full-screen mode. */
export function QVVideoViewer({ visible = false, source, onClose }: QVVideoViewerProps) {
  // Keeps the close button below the status bar or a notch.
  const { top } = useSafeAreaInsets();
  // Serves both the button and the modal's own close request.
  const close = () => void onClose?.();
  return (
    <>
      {/* Rendered next to the modal, because the modal copies the style of the status bar when it opens. */}
      {visible ? <LightContentStatusBar /> : null}
      <AppModal visible={visible} onRequestClose={close}>
        <View style={styles.backdrop}>
          {visible && source ? <Video uri={source.uri} style={styles.video} /> : null}
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            onPress={close}
            style={[styles.close, { top }]}
          >
            <Picture name="icon_close_white" size={px2dp(36)} />
          </Touchable>
        </View>
      </AppModal>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: '#000' },
  video: { flex: 1, marginBottom: px2dp(100) },
  close: { position: 'absolute', left: 0, width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
});
