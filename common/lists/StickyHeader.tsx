import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

type StickyHeaderProps = { children?: ReactNode; scrollAnimatedValue: Animated.Value };

/**
 * Holds what is pinned at the upper edge of its list. The toolkit's own header misses it when a list that has lost most of its
 * rows jumps back to the top, and only hears touches where it stood before. Once that follows the jump, this can go.
 */
export function StickyHeader({ children, scrollAnimatedValue: scrolled }: StickyHeaderProps) {
  const [top, setTop] = useState(0);
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    let pause: ReturnType<typeof setTimeout>;
    const listener = scrolled.addListener(({ value }) => {
      clearTimeout(pause);
      // Several come for each frame, and nobody touches the bar before the list rests.
      pause = setTimeout(() => setOffset(value), 64);
    });
    return () => {
      clearTimeout(pause);
      scrolled.removeListener(listener);
    };
  }, [scrolled]);
  // The phone moves it by this, without asking the app.
  const translateY = useMemo(
    () => scrolled.interpolate({ inputRange: [top, top + 1], outputRange: [0, 1], extrapolateLeft: 'clamp' }),
    [scrolled, top],
  );
  // Where the toolkit looks for touches and measures; its types leave the property out.
  const place = { style: { transform: [{ translateY: Math.max(0, offset - top) }] } };
  return (
    <Animated.View
      {...{ passthroughAnimatedPropExplicitValues: place }}
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={[styles.header, { transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}

// Above the rows that pass below it.
const styles = StyleSheet.create({ header: { zIndex: 10 } });
