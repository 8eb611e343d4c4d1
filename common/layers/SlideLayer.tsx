import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getAnimationDuration, guardTapsAfterLayerChange, ignoreEarlyTaps, useLayerBackKey } from '@/app/host';
import { Colors, screenHeight, screenWidth } from '@/app/theme';

import { AppModal } from '../overlays/AppModal';
import { AppliedInsetsContext, EdgeToEdge } from '../page/safeArea';

export type Edge = 'left' | 'right' | 'top' | 'bottom';

type SlideLayerProps = {
  /** The edge where the content is shown, and from which it slides in. */
  edge?: Edge;
  visible: boolean;
  /** Called when the user taps outside the content. The page should then hide the layer. */
  onBackdropPress?: () => void;
  /** Called when the user presses the phone's back button. Defaults to `onBackdropPress`. */
  onBack?: () => void;
  /** "window" covers the whole window, "screen" only the page that renders the layer. */
  covers?: 'window' | 'screen';
  backdropColor?: string;
  /**
   * The colour of the area behind the status bar and the navigation bar. It should match the content, which itself
   * stays clear of these bars.
   */
  insetColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Returns the animated value (0 = hidden, 1 = shown), and whether to render the layer. It is still rendered while it
 * slides out.
 */
function useSlideAnimation(visible: boolean) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isRendered, setIsRendered] = useState(false);
  if (visible && !isRendered) setIsRendered(true);

  useLayoutEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: getAnimationDuration(visible ? 260 : 200),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !visible) setIsRendered(false);
    });
    return () => animation.stop();
  }, [visible, progress]);
  return { progress, shouldRender: visible || isRendered };
}

const hiddenPositions = {
  left: { axis: 'translateX', distance: -screenWidth },
  right: { axis: 'translateX', distance: screenWidth },
  top: { axis: 'translateY', distance: -screenHeight * 0.6 },
  bottom: { axis: 'translateY', distance: screenHeight * 0.6 },
} as const;

/**
 * Returns the insets that keep the layer's content clear of the notch and the system bars. A layer over a single page
 * uses the insets of that page. On a tab, for example, there is no bottom inset, because the tab bar is below the page.
 */
function useLayerInsets(covers: SlideLayerProps['covers']) {
  const windowInsets = useSafeAreaInsets();
  const pageInsets = useContext(AppliedInsetsContext);
  return covers === 'screen' && pageInsets ? pageInsets : windowInsets;
}

/** A dimmed layer with content that slides in from an edge: sheets, drawers, menus. */
export function SlideLayer({
  edge = 'bottom',
  visible,
  onBackdropPress,
  onBack = onBackdropPress,
  ...props
}: SlideLayerProps) {
  const { covers = 'window', backdropColor = 'rgba(0,0,0,0.3)', insetColor = Colors.fill1 } = props;
  const insets = useLayerInsets(covers);
  const { progress, shouldRender } = useSlideAnimation(visible);
  useLayerBackKey(visible && covers === 'screen', onBack);
  // Ignore taps for a moment when the layer opens or closes, because the user may have meant what was there before. A
  // hidden layer must not do this: it may be part of a row that appears while the user scrolls.
  useEffect(() => (shouldRender ? guardTapsAfterLayerChange() : undefined), [visible, shouldRender]);
  if (!shouldRender) return null;

  const { axis, distance } = hiddenPositions[edge];
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const padding = { paddingTop: edge === 'bottom' ? 0 : insets.top, paddingBottom: edge === 'top' ? 0 : insets.bottom };
  // The area that `insetColor` fills. A sheet reaches only one of the system bars, a drawer reaches both.
  const insetArea = {
    top: { top: 0, height: insets.top },
    bottom: { bottom: 0, height: insets.bottom },
    left: { top: 0, bottom: 0 },
    right: { top: 0, bottom: 0 },
  }[edge];
  const layer = (
    <EdgeToEdge
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.layer, styles[edge], covers === 'screen' && styles.above]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: progress }]}>
        <Pressable
          accessibilityLabel="关闭"
          onPress={onBackdropPress && ignoreEarlyTaps(onBackdropPress)}
          style={styles.backdrop}
        />
      </Animated.View>
      <Animated.View
        pointerEvents="box-none"
        style={[props.style, padding, { transform: [{ [axis]: offset }] as never }]}
      >
        <View style={[styles.insetArea, insetArea, { backgroundColor: insetColor }]} />
        <AppliedInsetsContext.Provider value={insets}>{props.children}</AppliedInsetsContext.Provider>
      </Animated.View>
    </EdgeToEdge>
  );
  if (covers === 'screen') return layer;
  // Some callers toggle the layer in `onBack`. While the layer is closing, a second press of the back button must not
  // open it again.
  return <AppModal onRequestClose={visible ? onBack : undefined}>{layer}</AppModal>;
}

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' },
  above: { zIndex: 999 },
  // Browsers draw an outline around the focused element.
  backdrop: { ...StyleSheet.absoluteFill, outlineStyle: 'none' } as unknown as ViewStyle,
  left: { flexDirection: 'row', justifyContent: 'flex-start' },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  insetArea: { position: 'absolute', left: 0, right: 0 },
});
