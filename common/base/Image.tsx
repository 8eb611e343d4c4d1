import { useEffect, useState } from 'react';
import { Image as PlainImage, type ImageProps as PlainImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { watchReloadTriggers } from '@/app/navigation';
import { Picture, type PictureSource } from '@/images';

export type ImageProps = Omit<PlainImageProps, 'source'> & { source: PictureSource };

/** Milliseconds to wait before retrying a file that failed to load. */
const retryDelayMs = 2000;

/** Shows an image file. If it fails to load, retries once after a pause, and again whenever the network comes back. */
function FilePicture({ onError, ...props }: PlainImageProps) {
  const [{ retryCount, hasFailed }, setState] = useState({ retryCount: 0, hasFailed: false });
  useEffect(() => {
    if (!hasFailed) return;
    const retry = () => setState({ retryCount: retryCount + 1, hasFailed: false });
    const timer = retryCount ? undefined : setTimeout(retry, retryDelayMs);
    const unsubscribe = watchReloadTriggers(retry);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [hasFailed, retryCount]);
  function handleError(event: Parameters<NonNullable<typeof onError>>[0]) {
    setState({ retryCount, hasFailed: true });
    onError?.(event);
  }
  return <PlainImage key={retryCount} {...props} onError={handleError} />;
}

/** Shows one of the app's own pictures, or an image file from a URL. */
export function Image({ source, ...props }: ImageProps) {
  if ('picture' in source) {
    const { width, height, style, accessibilityLabel } = props;
    const pictureProps = { width, height, accessibilityLabel, style: style as StyleProp<ViewStyle> };
    return <Picture source={source} {...pictureProps} />;
  }
  // Scale photos down while they are decoded, because a cheap phone's memory can't hold several full-size ones. Don't
  // let Android fade pictures in: a poster that is captured during the fade would be pale.
  return <FilePicture resizeMethod="resize" fadeDuration={0} {...props} source={source} />;
}
