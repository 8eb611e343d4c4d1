/*
 * Shows full-screen pictures in a horizontal pager, with a row of dots below. The size of a slide
 * comes from the measured layout, so the slides appear only after the first layout event.
 * Scrolling updates the current index, which highlights a dot, while tapping a dot scrolls the
 * pager and so changes the index indirectly. The button on the last slide leads to the choice of
 * identity.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, EdgeToEdge, Touchable } from '@/common';
import { imageAssets, Picture, type PictureSource } from '@/images';

/**
 * `onStart` is passed only to the last slide; without it, a slide has no button.
 */
type GuideSlideProps = { picture: PictureSource; width: number; height: number; onStart?: () => void };

const GuideSlide = ({ picture, width, height, onStart }: GuideSlideProps) => (
  <View style={{ width, height }}>
    <Picture source={picture} width={width} height={height} />
    {onStart && (
      <View style={styles.startArea}>
        <Button.Submit text="立即体验" onClick={onStart} boxStyle={styles.button} btnTextStyle={styles.text} />
      </View>
    )}
  </View>
);

/**
 * The number of slides and dots and the position of the start button all follow from this list, so
 * a picture can be added here without other changes.
 */
const pictures = [imageAssets.page01, imageAssets.page02, imageAssets.page03];

/** The onboarding slides. Shown once, after the user has given consent for the first time. */
export function GuidePages() {
  // Zero means not measured yet. Slides must be exactly as wide as the pager, because
  // `pagingEnabled` stops at multiples of the pager's width.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // Set while scrolling to the page nearest to the offset: with a width of 400, an offset of 250
  // gives 0.625, so index 1. The divisor is at least 1, which avoids a division by zero before the
  // first layout.
  const [currentIndex, setCurrentIndex] = useState(0);
  const pagerRef = useRef<ScrollView>(null);
  const openIdentityPage = () => goTo('JoinSelectEntry');

  /** A covered page has a width of 0. Ignoring this width keeps the slides, and the user's position in them. */
  const handleLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => layout.width > 0 && setSize(layout);

  // The row of dots lies over the slides. With `box-none`, only the dots take touches, and a swipe
  // that starts between them still reaches the pager.
  return (
    <View style={styles.page}>
      <EdgeToEdge onLayout={handleLayout}>
        <ScrollView
          ref={pagerRef}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => setCurrentIndex(Math.round(nativeEvent.contentOffset.x / Math.max(width, 1)))}
        >
          {width > 0 &&
            pictures.map((picture, i) => (
              <GuideSlide
                key={i}
                picture={picture}
                width={width}
                height={height}
                onStart={i === pictures.length - 1 ? openIdentityPage : undefined}
              />
            ))}
        </ScrollView>
      </EdgeToEdge>
      {/* The dots are buttons, because users can't swipe with a mouse. */}
      <View pointerEvents="box-none" style={styles.dots}>
        {pictures.map((_, i) => (
          <Touchable
            key={i}
            accessibilityRole="button"
            accessibilityLabel={`第${i + 1}页`}
            onPress={() => pagerRef.current?.scrollTo({ x: i * width })}
            style={styles.dotButton}
          >
            <View style={[styles.dot, i === currentIndex && styles.currentDot]} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * A dot is only 8 high, so its button is 44 high to be easy to tap. The padding of 4 on both sides
 * also makes the gap of 8 between dots.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  startArea: { position: 'absolute', left: 0, right: 0, bottom: px2dp(200), alignItems: 'center' },
  button: { width: px2dp(560), height: px2dp(88), borderRadius: px2dp(44) },
  text: { fontSize: px2dp(32) },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: px2dp(24),
    flexDirection: 'row',
    justifyContent: 'center',
  },
  dotButton: { height: 44, paddingHorizontal: 4, justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.primary2 },
  currentDot: { width: 20, backgroundColor: Colors.primary4 },
});
