import { useEffect, useState } from 'react';
import { type ImageProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Picture, type PictureSource } from '@/images';

import { Image } from '../base/Image';
import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Spinner } from '../loading/Loading';
import { PulsingBox } from '../loading/PulsingBox';

import { toFullSizeUrl } from './toFullSizeUrl';

type QVImageProps = {
  source?: PictureSource | { uri?: unknown };
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ImageProps['resizeMode'];
  /**
   * The appearance while the picture loads. "animated" pulses. Any other value shows a static box with a small spinner.
   */
  type?: string;
  /** The picture that is shown if loading fails. */
  defaultSource?: PictureSource | null;
  /** Text below that picture. */
  emptyDesc?: string;
  /**
   * Called with the URL of the full-size picture, not of the thumbnail, or with undefined for one of the app's own
   * pictures.
   */
  onClick?: (url?: string) => unknown;
  onLoad?: () => unknown;
  onError?: () => unknown;
};

type Status = 'pending' | 'success' | 'error';
const urlOf = (source: object) => ('uri' in source && typeof source.uri === 'string' ? source.uri.trim() : '');

/** Shows a picture, with one placeholder while it loads and another if it fails to load. */
export function QVImage({
  source = {},
  width = px2dp(200),
  height = px2dp(200),
  type = 'animated',
  ...props
}: QVImageProps) {
  const bundledPicture = 'picture' in source ? source : undefined;
  const uri = urlOf(source);
  const [loadResult, setLoadResult] = useState<{ uri: string; status: Status }>();
  const hasNoSource = !bundledPicture && !uri;
  const loadStatus = loadResult?.uri === uri ? loadResult.status : 'pending';
  const status = hasNoSource ? 'error' : bundledPicture ? 'success' : loadStatus;
  const sizeStyle = { width, height };
  const { onClick, onError } = props;

  useEffect(() => {
    if (hasNoSource) onError?.();
    // Call `onError` once, not again whenever the page passes a new function.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [hasNoSource]);

  function finishLoading(newStatus: Status, onFinish?: () => unknown) {
    setLoadResult({ uri, status: newStatus });
    onFinish?.();
  }

  return (
    <View style={[styles.frame, props.style]}>
      <Touchable
        accessible={Boolean(onClick)}
        accessibilityLabel={onClick && '查看图片'}
        disabled={!onClick}
        onPress={() => onClick?.(uri ? toFullSizeUrl(uri) : undefined)}
      >
        {hasNoSource ? (
          <View style={sizeStyle} />
        ) : (
          <Image
            source={bundledPicture ?? { uri }}
            resizeMode={props.resizeMode ?? 'stretch'}
            onLoad={() => finishLoading('success', props.onLoad)}
            onError={() => finishLoading('error', onError)}
            style={sizeStyle}
          />
        )}
      </Touchable>
      {status === 'pending' ? (
        <View style={[styles.placeholder, sizeStyle, type === 'animated' && styles.pulsing]}>
          {type === 'animated' ? <PulsingBox style={styles.pulsingFill} /> : null}
          <Spinner size={type === 'animated' ? width / 3 : 30} color="#BFBFBF" />
        </View>
      ) : null}
      {status === 'error' ? (
        <View style={[styles.placeholder, sizeStyle]}>
          <Picture source={props.defaultSource ?? { picture: 'pic_error' }} size={width / 3} />
          {props.emptyDesc ? <Text style={styles.text}>{props.emptyDesc}</Text> : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  placeholder: {
    position: 'absolute',
    top: 0,
    left: 0,
    pointerEvents: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#eceff4',
  },
  pulsing: { backgroundColor: '#EBEBEB' },
  pulsingFill: { ...StyleSheet.absoluteFill, backgroundColor: '#F5F5F5' },
  text: { marginTop: 4, fontSize: px2dp(26), color: '#BFBDBB', textAlign: 'center' },
});
