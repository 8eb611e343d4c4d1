/*
 * Decides what a page shows in a fixed order: loading, then failure, then empty, then the
 * children. Without an `apiState` the page counts as neither loading nor failed, so `isEmpty`
 * alone decides. Failure and empty share one layout around `PictureMessage`, filled from a
 * `StateContent` and from defaults.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { imageAssets, type PictureSource } from '@/images';

import { Loading } from '../loading/Loading';
import { semiboldStyle } from '../text/sizes';

import { PictureMessage } from './PictureMessage';

type StateContent = {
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
  empty?: StateContent;
  failure?: StateContent;
  loading?: { render?: () => ReactNode };
  /** Shown after a failure if `failure` contains no description. */
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * A caller's `empty` replaces this as a whole and is not merged with it: with only a `source`
 * given, no text is shown.
 */
const defaultEmptyState: StateContent = { source: imageAssets.ic_empty, description: '暂无内容' };

/** Shows a page's content, or its state instead: loading, failed or empty. */
export function ApiStateView({ apiState, isEmpty, empty = defaultEmptyState, failure, ...props }: ApiStateViewProps) {
  const { loading, errorMessage, style, contentContainerStyle, children } = props;

  // Because of `??`, a `render` that returns null also leads to the standard loading view. For
  // failure and empty, a null from `render` stays null.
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
  // The children are drawn only here, so going back to 'loading' for a reload unmounts them and
  // their local state is lost.
  if (!failed && !isEmpty) return <View style={[styles.fill, style]}>{children}</View>;

  const content = failed ? (failure ?? {}) : empty;
  if (content.render) return content.render();
  const source = content.source ?? (failed ? imageAssets.ic_error : imageAssets.ic_empty);
  // `||` also skips empty strings. The final `|| undefined` matters for an empty state without a
  // description: `failed && …` yields false there, and `PictureMessage` would draw a blank line
  // for false.
  const text = content.description || (failed && (errorMessage || '暂无网络')) || undefined;
  // `??` lets an empty title through, and the check below then hides the button, so `buttonTitle:
  // ''` shows a failure without a retry.
  const buttonText = content.buttonTitle ?? (failed ? '重新加载' : undefined);
  return (
    <ScrollView style={[styles.fill, style]} contentContainerStyle={styles.column}>
      <View style={styles.spaceAbove} />
      <PictureMessage
        picture={source}
        pictureStyle={[styles.picture, content.imageStyle]}
        lines={text}
        lineStyle={styles.text}
        button={buttonText ? { text: buttonText, onClick: () => content.onPress?.() } : undefined}
        style={contentContainerStyle}
      />
      <View style={styles.spaceBelow} />
    </ScrollView>
  );
}

/**
 * The two spacers share the free height 145 to 287, so about a third of it lies above the message.
 * There is only free height to share because `column` grows to the height of the scroll view.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Slightly above the middle.
  column: { flexGrow: 1, alignItems: 'center' },
  spaceAbove: { flexGrow: 145 },
  spaceBelow: { flexGrow: 287 },
  picture: { width: 140, height: 140 },
  text: { ...semiboldStyle(4, '#999999'), maxWidth: 241, marginTop: px2dp(32) },
});
