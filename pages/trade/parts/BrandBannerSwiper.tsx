/*
 * Shows banners in a horizontal paging scroll view and turns the page it rests on into a
 * selection. The parent owns the selected index: swipes and arrow presses report through
 * `onChange`, and the parent's new `cur` comes back as a prop that moves the scroll view. The two
 * directions don't loop, because a scroll event for the page that is already `cur` is ignored.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Image, Touchable } from '@/common';
import type { ScrollEvent } from '@/common/lists/PagedList';
import { Picture } from '@/images';

export type BrandBanner = { id: string; categoryId: string; picFileId: string; name?: string };
/** The index of the visible banner, and the brand whose trucks are listed. */
export type BrandSelection = { cur: number; brandId: string; categoryId: string };

type BrandBannerSwiperProps = {
  bannerList: readonly BrandBanner[];
  cur: number;
  /**
   * Called once per field, so one selection makes three calls. The parent must merge each value
   * into the ones it already has.
   */
  onChange: <Key extends keyof BrandSelection>(key: Key, value: BrandSelection[Key]) => unknown;
  /** Scrolls the brand tabs below to the given banner. */
  scrollList: (index: number) => unknown;
};

/**
 * Serves as the page width, the image width and the divisor that turns a scroll offset into an
 * index. These must stay equal, or the pages and indexes drift apart.
 */
const bannerWidth = px2dp(702);

/**
 * The truck brands of one zone (专区) of the truck mall, as banners to swipe through. The brand on the visible banner is
 * selected.
 */
export function BrandBannerSwiper({ bannerList, cur, onChange, scrollList }: BrandBannerSwiperProps) {
  const scrollRef = useRef<ScrollView>(null);
  const count = bannerList.length;

  // `count` is a dependency so that the position is applied again when the banners arrive after
  // the first render. With `cur` 2, the offset is two banner widths.
  useEffect(() => {
    scrollRef.current?.scrollTo({ x: cur * bannerWidth, animated: false });
  }, [cur, count]);

  function selectBanner(index: number) {
    const { id, categoryId } = bannerList[index];
    onChange('cur', index);
    onChange('brandId', id);
    onChange('categoryId', categoryId);
    setTimeout(() => scrollList(index), 100);
  }
  function handleScroll({ nativeEvent }: ScrollEvent) {
    // An offset of 1.4 pages rounds to 1 but is 0.4 away, so the swipe is still moving and is
    // ignored. At 1.996 the distance to 2 is 0.004, which counts as resting on banner 2. The
    // lookup in `bannerList` rejects indexes outside the list, for example with an empty list.
    const pageOffset = nativeEvent.contentOffset.x / bannerWidth;
    const index = Math.round(pageOffset);
    const isAtRest = Math.abs(pageOffset - index) < 0.01;
    if (isAtRest && index !== cur && bannerList[index]) selectBanner(index);
  }
  // An arrow doesn't scroll by itself. It selects the neighbour, and the effect scrolls once `cur`
  // has changed. At either end the neighbour is undefined, which disables the arrow.
  const renderArrow = (step: number) => {
    const index = cur + step;
    const isLeft = step < 0;
    return (
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={isLeft ? '上一个品牌' : '下一个品牌'}
        disabled={!bannerList[index]}
        hitSlop={16}
        onPress={() => selectBanner(index)}
        style={[styles.arrow, isLeft ? styles.left : styles.right]}
      >
        <Picture name={isLeft ? 'iconLeftSecblue' : 'iconRightSecblue'} width={px2dp(20)} height={px2dp(32)} />
      </Touchable>
    );
  };

  return (
    <View style={styles.container}>
      <ScrollView
        ref={scrollRef}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onScroll={handleScroll}
        scrollEventThrottle={16}
      >
        {bannerList.map(({ id, picFileId, name }) => (
          <Image
            key={id}
            accessibilityLabel={name}
            source={{ uri: _.ovImageUrl(picFileId) }}
            resizeMode="cover"
            style={styles.banner}
          />
        ))}
      </ScrollView>
      {count > 1 ? renderArrow(-1) : null}
      {count > 1 ? renderArrow(1) : null}
    </View>
  );
}

/**
 * The arrows are centred vertically by numbers: (320 - 56) / 2 = 132. Change `top` together with
 * the banner or arrow height.
 */
const styles = StyleSheet.create({
  container: {
    width: bannerWidth,
    height: px2dp(320),
    alignSelf: 'center',
    borderRadius: px2dp(16),
    overflow: 'hidden',
  },
  banner: { width: bannerWidth, height: px2dp(320) },
  arrow: {
    position: 'absolute',
    top: px2dp(132),
    width: px2dp(56),
    height: px2dp(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(28),
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  left: { left: px2dp(18) },
  right: { right: px2dp(18) },
});
