import { useRef } from 'react';
import { Image, PixelRatio, StyleSheet, View } from 'react-native';

import { captureView } from '../../device/capture';
import { files } from '../../device/files';
import { maxLongSidePx, photoQuality } from '../../device/photoQuality';

import type { Photo } from './capturePhoto';

type PhotoResizerProps = { photo: Photo; onDone: (path: string) => void };

/**
 * Redraws an iPhone's photo, so that it is smaller and upright. The original has the camera's full resolution, and some
 * viewers would show it sideways.
 */
export function PhotoResizer({ photo, onDone }: PhotoResizerProps) {
  const sheet = useRef<View>(null);
  const { path, width, height } = photo;
  const scale = Math.min(1, maxLongSidePx / Math.max(width, height)) / PixelRatio.get();

  async function capture() {
    const captured = await captureView(sheet, { format: 'jpg', quality: photoQuality.captured }).catch(() => path);
    if (captured !== path) files.deleteTemporary(path).catch(() => undefined);
    onDone(captured);
  }
  return (
    <View ref={sheet} collapsable={false} style={[styles.sheet, { width: width * scale, height: height * scale }]}>
      <Image
        source={{ uri: path }}
        style={StyleSheet.absoluteFill}
        fadeDuration={0}
        onLoad={capture}
        onError={() => onDone(path)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { position: 'absolute', alignSelf: 'center' } });
