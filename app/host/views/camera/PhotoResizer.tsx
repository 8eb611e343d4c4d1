/*
 * Draws a photo at a reduced size in a view and captures that view as a new JPEG. Loading the
 * image starts the capture, and `onDone` then receives the new path, or the original one if
 * loading or capturing fails.
 */
import { useRef } from 'react';
import { Image, PixelRatio, StyleSheet, View } from 'react-native';

import { captureView } from '../../device/capture';
import { files } from '../../device/files';
import { maxCapturedSidePx, photoQuality } from '../../device/photoQuality';

import type { Photo } from './capturePhoto';

type PhotoResizerProps = { photo: Photo; onDone: (path: string) => void };

/**
 * Redraws an iPhone's photo, so that it is smaller and upright. The original has the camera's full resolution, and some
 * viewers would show it sideways.
 */
export function PhotoResizer({ photo, onDone }: PhotoResizerProps) {
  const viewRef = useRef<View>(null);
  const { path, width, height } = photo;
  // The pixel ratio is divided out because layout sizes are in points. With a limit of 2560 and a
  // ratio of 2, a side of 4032 becomes 1280 points, captured as 2560 pixels. The 1 keeps small
  // photos from being enlarged.
  const scale = Math.min(1, maxCapturedSidePx / Math.max(width, height)) / PixelRatio.get();

  async function capture() {
    const resizedPath = await captureView(viewRef, { format: 'jpg', quality: photoQuality.captured }).catch(() => path);
    // After a failed capture both paths are equal, and the original must stay because it is the
    // result.
    if (resizedPath !== path) files.deleteTemporaryFile(path).catch(() => undefined);
    onDone(resizedPath);
  }
  return (
    <View ref={viewRef} collapsable={false} style={[styles.photo, { width: width * scale, height: height * scale }]}>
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

const styles = StyleSheet.create({ photo: { position: 'absolute', alignSelf: 'center' } });
