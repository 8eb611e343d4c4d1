/*
 * Stacks a dark backdrop and a bottom-aligned sheet in one layer, both driven by the animation of
 * `useSlideUp`. The backdrop holds the pressable, so taps on the sheet don't reach it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { AnimatedView, useSlideUp } from './useSlideUp';

/**
 * Without `onDismiss`, a tap on the backdrop does nothing.
 */
type SheetProps = { children: ReactNode; onDismiss?: () => void; backgroundColor?: string };

/** A rounded sheet that slides up from the bottom of the screen. A tap outside dismisses it. */
export function Sheet({ children, onDismiss, backgroundColor = Colors.fill1 }: SheetProps) {
  // Becomes the bottom padding, but at least 8: an inset of 34 gives 34, and an inset of 0 gives
  // 8.
  const { bottom } = useSafeAreaInsets();
  const { backdropStyle, sheetStyle } = useSlideUp();

  return (
    <View style={styles.layer}>
      <AnimatedView style={[styles.backdrop, backdropStyle]}>
        <Pressable accessibilityLabel="关闭" onPress={onDismiss} style={StyleSheet.absoluteFill} />
      </AnimatedView>
      <AnimatedView style={[styles.sheet, { backgroundColor, paddingBottom: Math.max(bottom, 8) }, sheetStyle]}>
        {children}
      </AnimatedView>
    </View>
  );
}

/**
 * `layer` clips the sheet while it is still shifted down.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  sheet: {
    maxHeight: '100%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
});
