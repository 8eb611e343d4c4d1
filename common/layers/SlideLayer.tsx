import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { frontChanged, movingTime, useLayerBackKey, whenSeen } from '@/app/host';
import { Colors, screenHeight, screenWidth } from '@/app/theme';

import { AppModal } from '../overlays/AppModal';
import { EdgeToEdge, KeptEdges } from '../page/edges';

export type Edge = 'left' | 'right' | 'top' | 'bottom';

type SlideLayerProps = {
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
  /** Goes on from the content behind the clock and the phone's keys, of which the layer keeps it clear. */
  edgeColor?: string;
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

/** How much of the phone's edges a layer meets: those which the page's own frame does not keep free. */
function useEdges(over: SlideLayerProps['over']) {
  const phone = useSafeAreaInsets();
  const kept = useContext(KeptEdges);
  return over === 'screen' && kept ? kept : phone;
}

/** A dimmed layer with content that slides in from an edge: sheets, drawers, menus. */
export function SlideLayer({ edge = 'bottom', visible, onBackdrop, onBack = onBackdrop, ...props }: SlideLayerProps) {
  const { over = 'window', backdropColor = 'rgba(0,0,0,0.3)', edgeColor = Colors.fill1 } = props;
  const edges = useEdges(over);
  const { shown, present } = useSlide(visible);
  useLayerBackKey(visible && over === 'screen', onBack);
  // While it slides out, taps go through it already. A row that comes while the user scrolls may bring a hidden one.
  useEffect(() => (present ? frontChanged() : undefined), [visible, present]);
  if (!present) return null;

  const { axis, way } = hidden[edge];
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [way, 0] });
  const room = { paddingTop: edge === 'bottom' ? 0 : edges.top, paddingBottom: edge === 'top' ? 0 : edges.bottom };
  // A drawer is as high as the screen, a sheet only as its content.
  const ground = {
    top: { top: 0, height: edges.top },
    bottom: { bottom: 0, height: edges.bottom },
    left: { top: 0, bottom: 0 },
    right: { top: 0, bottom: 0 },
  }[edge];
  const layer = (
    <EdgeToEdge
      pointerEvents={visible ? 'auto' : 'none'}
      style={[styles.layer, styles[edge], over === 'screen' && styles.above]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor, opacity: shown }]}>
        <Pressable accessibilityLabel="关闭" onPress={onBackdrop && whenSeen(onBackdrop)} style={styles.backdrop} />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[props.style, room, { transform: [{ [axis]: offset }] as never }]}>
        <View style={[styles.ground, ground, { backgroundColor: edgeColor }]} />
        <KeptEdges.Provider value={edges}>{props.children}</KeptEdges.Provider>
      </Animated.View>
    </EdgeToEdge>
  );
  if (over === 'screen') return layer;
  // A second press while it leaves must not open it again.
  return <AppModal onRequestClose={visible ? onBack : undefined}>{layer}</AppModal>;
}

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' },
  above: { zIndex: 999 },
  // Browsers put a frame around what has the focus.
  backdrop: { ...StyleSheet.absoluteFill, outlineStyle: 'none' } as unknown as ViewStyle,
  left: { flexDirection: 'row', justifyContent: 'flex-start' },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  ground: { position: 'absolute', left: 0, right: 0 },
});
