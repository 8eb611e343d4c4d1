import { useEffect, useState } from 'react';
import { Image as PlainImage, type ImageProps as PlainImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { afterChanges } from '@/app/navigation';
import { Picture, type PictureSource } from '@/images';

export type ImageProps = Omit<PlainImageProps, 'source'> & { source: PictureSource };

/** Milliseconds after which a file that did not come is asked for once more. */
const pause = 2000;

/** A file that did not come is asked for again: once by itself, and when the network is back. */
function FilePicture({ onError, ...props }: PlainImageProps) {
  const [{ tries, isLost }, setState] = useState({ tries: 0, isLost: false });
  useEffect(() => {
    if (!isLost) return;
    const askAgain = () => setState({ tries: tries + 1, isLost: false });
    const timer = tries ? undefined : setTimeout(askAgain, pause);
    const stop = afterChanges(askAgain);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isLost, tries]);
  function fail(event: Parameters<NonNullable<typeof onError>>[0]) {
    setState({ tries, isLost: true });
    onError?.(event);
  }
  return <PlainImage key={tries} {...props} onError={fail} />;
}

/** A picture of the app, or a file by its address. */
export function Image({ source, ...props }: ImageProps) {
  if ('picture' in source) {
    const { width, height, style, accessibilityLabel } = props;
    const box = { width, height, accessibilityLabel, style: style as StyleProp<ViewStyle> };
    return <Picture source={source} {...box} />;
  }
  // Photos are shrunk while they are read: a full-size one does not fit into a cheap phone's memory several times. On
  // Android a picture would fade in, and one that is captured just then, as a poster with its QR code, comes out pale.
  return <FilePicture resizeMethod="resize" fadeDuration={0} {...props} source={source} />;
}
