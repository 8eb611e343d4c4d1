import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

type StickyHeaderProps = { children?: ReactNode; scrollAnimatedValue: Animated.Value };

/**
 * Keeps the pinned element at the top of its list. React Native's own sticky header ignores taps after a list has lost
 * most of its rows and has jumped back to the top. Remove this component once React Native handles this case.
 */
export function StickyHeader({ children, scrollAnimatedValue: scrollOffset }: StickyHeaderProps) {
  const [headerTop, setHeaderTop] = useState(0);
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listenerId = scrollOffset.addListener(({ value }) => {
      clearTimeout(timer);
      // Wait until the list has stopped: there are several events per frame, and only taps on the header need the
      // position.
      timer = setTimeout(() => setOffset(value), 64);
    });
    return () => {
      clearTimeout(timer);
      scrollOffset.removeListener(listenerId);
    };
  }, [scrollOffset]);
  // Move the header natively, without running any JavaScript while the user scrolls.
  const translateY = useMemo(
    () =>
      scrollOffset.interpolate({
        inputRange: [headerTop, headerTop + 1],
        outputRange: [0, 1],
        extrapolateLeft: 'clamp',
      }),
    [scrollOffset, headerTop],
  );
  // React Native uses this position for touches and for measuring. The prop for it is missing from React Native's
  // types, so it has to be spread below.
  const positionForTouches = { style: { transform: [{ translateY: Math.max(0, offset - headerTop) }] } };
  return (
    <Animated.View
      {...{ passthroughAnimatedPropExplicitValues: positionForTouches }}
      onLayout={({ nativeEvent }) => setHeaderTop(nativeEvent.layout.y)}
      style={[styles.header, { transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}

// Keeps the header on top of the rows that scroll under it.
const styles = StyleSheet.create({ header: { zIndex: 10 } });
