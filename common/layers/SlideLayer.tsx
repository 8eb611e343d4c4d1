import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { animationDuration, ignoreEarlyTaps, reportNewLayer, useLayerBackKey } from '@/app/host';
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
  edgeColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Returns the animated value (0 = hidden, 1 = shown), and whether to render the layer. It is still rendered while it
 * slides out.
 */
function useSlide(visible: boolean) {
  const [shown] = useState(() => new Animated.Value(0));
  const [leaving, setLeaving] = useState(false);
  if (visible && !leaving) setLeaving(true);

  useLayoutEffect(() => {
    const motion = Animated.timing(shown, {
      toValue: visible ? 1 : 0,
      duration: animationDuration(visible ? 260 : 200),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    motion.start(({ finished }) => {
      if (finished && !visible) setLeaving(false);
    });
    return () => motion.stop();
  }, [visible, shown]);
  return { shown, present: visible || leaving };
}

const hidden = {
  left: { axis: 'translateX', way: -screenWidth },
  right: { axis: 'translateX', way: screenWidth },
  top: { axis: 'translateY', way: -screenHeight * 0.6 },
  bottom: { axis: 'translateY', way: screenHeight * 0.6 },
} as const;

/**
 * Returns the insets that keep the layer's content clear of the notch and the system bars. A layer over a single page
 * uses the insets of that page. On a tab, for example, there is no bottom inset, because the tab bar is below the page.
 */
function useEdges(covers: SlideLayerProps['covers']) {
  const phone = useSafeAreaInsets();
  const kept = useContext(AppliedInsetsContext);
  return covers === 'screen' && kept ? kept : phone;
}

/** A dimmed layer with content that slides in from an edge: sheets, drawers, menus. */
export function SlideLayer({
  edge = 'bottom',
  visible,
  onBackdropPress,
  onBack = onBackdropPress,
  ...props
}: SlideLayerProps) {
  const { covers = 'window', backdropColor = 'rgba(0,0,0,0.3)', edgeColor = Colors.fill1 } = props;
  const edges = useEdges(covers);
  const { shown, present } = useSlide(visible);
  useLayerBackKey(visible && covers === 'screen', onBack);
  // Ignore taps for a moment when the layer opens or closes, because the user may have meant what was there before. A
  // hidden layer must not do this: it may be part of a row that appears while the user scrolls.
  useEffect(() => (present ? reportNewLayer() : undefined), [visible, present]);
  if (!present) return null;

  const { axis, way } = hidden[edge];
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [way, 0] });
  const room = { paddingTop: edge === 'bottom' ? 0 : edges.top, paddingBottom: edge === 'top' ? 0 : edges.bottom };
  // The area that `edgeColor` fills. A sheet reaches only one of the system bars, a drawer reaches both.
  const ground = {
    top: { top: 0, height: edges.top },
    bottom: { bottom: 0, height: edges.bottom },
    left: { top: 0, bottom: 0 },
    right: { top: 0, bottom: 0 },
  }[edge];
  const layer = (
    <EdgeToEdge
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.layer, styles[edge], covers === 'screen' && styles.above]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: shown }]}>
        <Pressable
          accessibilityLabel="关闭"
          onPress={onBackdropPress && ignoreEarlyTaps(onBackdropPress)}
          style={styles.backdrop}
        />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[props.style, room, { transform: [{ [axis]: offset }] as never }]}>
        <View style={[styles.ground, ground, { backgroundColor: edgeColor }]} />
        <AppliedInsetsContext.Provider value={edges}>{props.children}</AppliedInsetsContext.Provider>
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
  ground: { position: 'absolute', left: 0, right: 0 },
});
