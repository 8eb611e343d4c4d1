/*
 * Lays out the children as pages of a scroll view, each as large as the carousel itself, and can
 * turn them by a timer. The timer only scrolls; the current page is set by the scroll events, so
 * swipes and automatic turns take the same path. To go round without running backwards, a copy of
 * the first page is appended, and the row jumps from it to the real one.
 */
import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import type { ScrollEvent } from '../lists/PagedList';

type QVCarouselProps = {
  /**
   * Has an effect only with two or more pages and once the size is known. It pauses during a drag.
   */
  autoplay?: boolean;
  /** Milliseconds between two pages. */
  duration?: number;
  direction?: 'horizontal' | 'vertical';
  /**
   * Shows a dot per page, but none for a single page.
   */
  indicator?: boolean;
  /** Shows the page number and the number of pages in the lower right corner. */
  showsCounter?: boolean;
  children?: ReactNode;
};

/** A carousel of pages. After the last page, it starts over with the first one. */
export function QVCarousel({
  autoplay,
  duration = 3000,
  direction = 'horizontal',
  indicator,
  showsCounter,
  children,
}: QVCarouselProps) {
  // `toArray` leaves out `null` and booleans, so a child rendered on a condition leaves no blank
  // page.
  const pages = Children.toArray(children);
  const isHorizontal = direction === 'horizontal';
  const [currentPageIndex, setCurrentPageIndex] = useState(0);
  const [isDragging, setIsDragging] = useState(false);
  // Zero until the first layout, which also holds back the timer.
  const [size, setSize] = useState({ width: 0, height: 0 });
  const scrollViewRef = useRef<ScrollView>(null);
  const pageWidthOrHeight = isHorizontal ? size.width : size.height;

  const scrollToPage = (pageIndex: number, animated: boolean) =>
    scrollViewRef.current?.scrollTo({ [isHorizontal ? 'x' : 'y']: pageIndex * pageWidthOrHeight, animated });

  // This effect runs after each render, so that the timer restarts when a new page is shown or the user drags.
  const isRunning = autoplay && !isDragging && pages.length > 1 && pageWidthOrHeight > 0;
  useEffect(() => {
    if (!isRunning) return;
    // From the last page this scrolls to the copy: with 3 pages, index 2 leads to 3. The new page
    // then causes a render, which sets up the next timer.
    const timer = setInterval(() => scrollToPage(currentPageIndex + 1, true), duration);
    return () => clearInterval(timer);
  });

  function handleScroll({ nativeEvent: { contentOffset } }: ScrollEvent) {
    // Dividing by 1 avoids a division by zero before the first layout.
    const pagePosition = (isHorizontal ? contentOffset.x : contentOffset.y) / (pageWidthOrHeight || 1);
    // Allows for offsets that are not exact: at a width of 300, offset 299 is 0.997 pages and
    // counts as page 1.
    const isAtRest = Math.abs(pagePosition - Math.round(pagePosition)) < 0.01;
    if (!isAtRest) return;
    // A copy of the first page follows the last page. Once the copy is shown, jump to the start.
    if (Math.round(pagePosition) === pages.length) scrollToPage(0, false);
    // The remainder turns the copy's index into 0, so the dots and the counter already show the
    // first page there.
    setCurrentPageIndex(Math.round(pagePosition) % pages.length);
  }

  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      <ScrollView
        ref={scrollViewRef}
        horizontal={isHorizontal}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        onScrollBeginDrag={() => setIsDragging(true)}
        onScrollEndDrag={() => setIsDragging(false)}
        onScroll={handleScroll}
        scrollEventThrottle={16}
      >
        {[...pages, ...(pages.length > 1 ? [pages[0]] : [])].map((page, i) => (
          <View key={i} style={size}>
            {page}
          </View>
        ))}
      </ScrollView>
      {indicator && pages.length > 1 ? (
        <View pointerEvents="none" style={styles.dots}>
          {pages.map((_, i) => (
            <View key={i} style={[styles.dot, i === currentPageIndex && styles.currentDot]} />
          ))}
        </View>
      ) : null}
      {showsCounter && pages.length ? (
        <View pointerEvents="none" style={styles.counter}>
          <Text style={styles.count}>{`${currentPageIndex + 1}/${pages.length}`}</Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The counter sits 28 above the edge, clear of the dots, which take up the lowest 20.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  dots: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#CCCCCC' },
  currentDot: { width: 16, backgroundColor: Colors.primary4 },
  counter: {
    position: 'absolute',
    right: 12,
    bottom: 28,
    paddingHorizontal: 10,
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  count: { fontSize: 12, lineHeight: 22, color: '#FFFFFF' },
});
