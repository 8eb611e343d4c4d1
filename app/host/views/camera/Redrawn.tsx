/*
 * Lays the photo out in an absolutely positioned sheet, captures that sheet as a JPEG once the
 * image has loaded, and hands the new path to `onDone`. If loading or capturing fails, the
 * original path is handed over instead.
 */
import { useRef } from 'react';
import { Image, PixelRatio, StyleSheet, View } from 'react-native';

import { takePicture } from '../../device/capture';
import { files } from '../../device/files';
import { longest, photoQuality } from '../../device/photoQuality';

import type { Photo } from './shoot';

type RedrawnProps = { photo: Photo; onDone: (path: string) => void };

/**
 * Redraws an iPhone's photo, so that it is smaller and upright. The original has the camera's full resolution, and some
 * viewers would show it sideways.
 */
export function Redrawn({ photo, onDone }: RedrawnProps) {
  const sheet = useRef<View>(null);
  const { path, width, height } = photo;
  // Layout units are not pixels: with a pixel ratio of 3, a side of 1200 pixels needs 400 units.
  // The `min` keeps small photos from being enlarged.
  const scale = Math.min(1, longest / Math.max(width, height)) / PixelRatio.get();

  async function capture() {
    const captured = await takePicture(sheet, { format: 'jpg', quality: photoQuality.taken }).catch(() => path);
    // After a failed capture, `captured` is the original itself, which must stay.
    if (captured !== path) files.forget(path).catch(() => undefined);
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
