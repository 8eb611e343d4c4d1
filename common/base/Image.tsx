import { useEffect, useState } from 'react';
import { Image as PlainImage, type ImageProps as PlainImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { watchChanges } from '@/app/navigation';
import { Picture, type PictureSource } from '@/images';

export type ImageProps = Omit<PlainImageProps, 'source'> & { source: PictureSource };

/** Milliseconds to wait before retrying a file that failed to load. */
const pause = 2000;

/** Shows an image file. If it fails to load, retries once after a pause, and again whenever the network comes back. */
function FilePicture({ onError, ...props }: PlainImageProps) {
  const [{ tries, isLost }, setState] = useState({ tries: 0, isLost: false });
  useEffect(() => {
    if (!isLost) return;
    const retry = () => setState({ tries: tries + 1, isLost: false });
    const timer = tries ? undefined : setTimeout(retry, pause);
    const stop = watchChanges(retry);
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

/** Shows one of the app's own pictures, or an image file from a URL. */
export function Image({ source, ...props }: ImageProps) {
  if ('picture' in source) {
    const { width, height, style, accessibilityLabel } = props;
    const box = { width, height, accessibilityLabel, style: style as StyleProp<ViewStyle> };
    return <Picture source={source} {...box} />;
  }
  // Scale photos down while they are decoded, because a cheap phone's memory can't hold several full-size ones. Don't
  // let Android fade pictures in: a poster that is captured during the fade would be pale.
  return <FilePicture resizeMethod="resize" fadeDuration={0} {...props} source={source} />;
}
