import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { movingTime } from '../motion';

type SheetProps = { children: ReactNode; onDismiss?: () => void; backgroundColor?: string };

/** A rounded sheet that slides up from the lower edge; a tap beside it dismisses it. */
export function Sheet({ children, onDismiss, backgroundColor = Colors.fill1 }: SheetProps) {
  const { bottom } = useSafeAreaInsets();
  const [raised] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    const motion = {
      toValue: 1,
      duration: movingTime(220),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    };
    Animated.timing(raised, motion).start();
  }, [raised]);
  const translateY = raised.interpolate({ inputRange: [0, 1], outputRange: [360, 0] });

  return (
    <View style={styles.page}>
      <Animated.View style={[styles.shade, { opacity: raised }]}>
        <Pressable accessibilityLabel="关闭" onPress={onDismiss} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View
        style={[styles.sheet, { backgroundColor, paddingBottom: Math.max(bottom, 8), transform: [{ translateY }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  sheet: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
});
