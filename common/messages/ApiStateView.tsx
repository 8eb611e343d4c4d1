import type { ReactNode } from 'react';
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { imageAssets, type PictureSource } from '@/images';

import { Loading } from '../loading/Loading';
import { semiboldStyle } from '../text/sizes';

import { PictureMessage } from './PictureMessage';

type StateLook = {
  source?: PictureSource;
  imageStyle?: StyleProp<ViewStyle | ImageStyle>;
  description?: string;
  buttonTitle?: string;
  onPress?: () => unknown;
  /** Renders something else instead of the picture, the text and the button. */
  render?: () => ReactNode;
};

type ApiStateViewProps = {
  apiState?: 'loading' | 'failure' | 'success' | null;
  isEmpty?: boolean;
  empty?: StateLook;
  failure?: StateLook;
  loading?: { render?: () => ReactNode };
  /** Shown after a failure if `failure` contains no description. */
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const nothingThere: StateLook = { source: imageAssets.ic_empty, description: '暂无内容' };

/** Shows a page's content, or its state instead: loading, failed or empty. */
export function ApiStateView({ apiState, isEmpty, empty = nothingThere, failure, ...props }: ApiStateViewProps) {
  const { loading, errorMessage, style, contentContainerStyle, children } = props;

  if (apiState === 'loading') {
    return (
      loading?.render?.() ?? (
        <View style={[styles.fill, style]}>
          <Loading />
        </View>
      )
    );
  }
  const failed = apiState === 'failure';
  if (!failed && !isEmpty) return <View style={[styles.fill, style]}>{children}</View>;

  const look = failed ? (failure ?? {}) : empty;
  if (look.render) return look.render();
  const source = look.source ?? (failed ? imageAssets.ic_error : imageAssets.ic_empty);
  const text = look.description || (failed && (errorMessage || '暂无网络')) || undefined;
  const buttonText = look.buttonTitle ?? (failed ? '重新加载' : undefined);
  return (
    <ScrollView style={[styles.fill, style]} contentContainerStyle={styles.column}>
      <View style={styles.above} />
      <PictureMessage
        picture={source}
        pictureStyle={[styles.picture, look.imageStyle]}
        lines={text}
        lineStyle={styles.text}
        button={buttonText ? { text: buttonText, onClick: () => look.onPress?.() } : undefined}
        style={contentContainerStyle}
      />
      <View style={styles.below} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Slightly above the middle.
  column: { flexGrow: 1, alignItems: 'center' },
  above: { flexGrow: 145 },
  below: { flexGrow: 287 },
  picture: { width: 140, height: 140 },
  text: { ...semiboldStyle(4, '#999999'), maxWidth: 241, marginTop: px2dp(32) },
});
