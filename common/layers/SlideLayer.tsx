import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { frontChanged, movingTime, useKeyGuard, whenSeen } from '@/app/host';
import { screenHeight, screenWidth } from '@/app/theme';

import { AppModal } from '../overlays/AppModal';

export type Edge = 'left' | 'right' | 'top' | 'bottom';

export type SlideLayerProps = {
  /** Where the content sits and slides in from. */
  edge?: Edge;
  visible: boolean;
  /** A tap beside the content; the opener hides the layer. */
  onBackdrop?: () => void;
  /** The phone's back key, when it does something else. */
  onBack?: () => void;
  /** Covers the whole window, or only the screen that draws it. */
  over?: 'window' | 'screen';
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** 0 hidden, 1 shown, and whether there is anything to draw: a layer that slides out is still there. */
function useSlide(visible: boolean) {
  const [shown] = useState(() => new Animated.Value(0));
  const [leaving, setLeaving] = useState(false);
  if (visible && !leaving) setLeaving(true);

  useLayoutEffect(() => {
    const motion = Animated.timing(shown, {
      toValue: visible ? 1 : 0,
      duration: movingTime(visible ? 260 : 200),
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

/** A dimmed layer with content that slides in from an edge: sheets, drawers, menus. */
export function SlideLayer({ edge = 'bottom', visible, onBackdrop, onBack = onBackdrop, ...props }: SlideLayerProps) {
  const { over = 'window', backdropColor = 'rgba(0,0,0,0.3)' } = props;
  const { shown, present } = useSlide(visible);
  useKeyGuard(visible && over === 'screen', onBack);
  // While it slides out, taps go through it already.
  useEffect(frontChanged, [visible]);
  if (!present) return null;

  const { axis, way } = hidden[edge];
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [way, 0] });
  const layer = (
    <View
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.layer, styles[edge], over === 'screen' && styles.above]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: shown }]}>
        <Pressable accessibilityLabel="关闭" onPress={onBackdrop && whenSeen(onBackdrop)} style={styles.backdrop} />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[props.style, { transform: [{ [axis]: offset }] as never }]}>
        {props.children}
      </Animated.View>
    </View>
  );
  if (over === 'screen') return layer;
  // A second press while it leaves must not open it again.
  return <AppModal onRequestClose={visible ? onBack : undefined}>{layer}</AppModal>;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  above: { zIndex: 999 },
  // Browsers put a frame around what has the focus.
  backdrop: { ...StyleSheet.absoluteFill, outlineStyle: 'none' } as unknown as ViewStyle,
  left: { flexDirection: 'row', justifyContent: 'flex-start' },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
});
