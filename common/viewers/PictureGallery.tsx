import { type ReactNode, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { px2dp, screenWidth } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { ZoomablePicture } from './ZoomablePicture';

export type PictureGalleryProps = {
  urls: string[];
  initialIndex: number;
  closeIcon?: boolean;
  closeText?: string;
  onClose: () => void;
  onChange?: (index?: number) => unknown;
  renderFooter?: (index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

const ArrowButton = ({ direction, onPress }: { direction: 'left' | 'right'; onPress: () => void }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={direction === 'left' ? '上一张' : '下一张'}
    onPress={onPress}
    style={[styles.arrowButton, { [direction]: 8 }]}
  >
    <Picture name={direction === 'left' ? 'iconLeftWhite' : 'iconRightWhite'} size={20} />
  </Touchable>
);

/** Shows pictures in a row, one at a time. */
export function PictureGallery({
  urls,
  initialIndex,
  onClose,
  onChange,
  renderFooter,
  style,
  ...props
}: PictureGalleryProps) {
  const { top, bottom } = useSafeAreaInsets();
  const lastIndex = Math.max(0, urls.length - 1);
  const [currentIndex, setCurrentIndex] = useState(() => Math.min(Math.max(0, initialIndex), lastIndex));
  const [isSwipeBlocked, setIsSwipeBlocked] = useState(false);
  const [canLoadOthers, setCanLoadOthers] = useState(false);
  const [{ width, startIndex }, setRow] = useState({ width: screenWidth, startIndex: currentIndex });
  const listRef = useRef<FlatList<string>>(null);
  const scrollToPicture = (index: number) => listRef.current?.scrollToOffset({ offset: index * width });

  /**
   * Remounts the row at the visible picture if the width changes, for example when the user unfolds the phone or opens
   * another app next to this one.
   */
  function handleLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // On Android, a window that is opening has no width at first.
    if (!layout.width || Math.abs(layout.width - width) < 1) return;
    setRow({ width: layout.width, startIndex: currentIndex });
    setIsSwipeBlocked(false);
  }

  function handleScroll(offset: number) {
    const nextIndex = Math.min(lastIndex, Math.max(0, Math.round(offset / width)));
    if (nextIndex === currentIndex) return;
    setCurrentIndex(nextIndex);
    onChange?.(nextIndex);
  }

  function handleSwipeBlockedChange(blocksSwipe: boolean) {
    setIsSwipeBlocked(blocksSwipe);
    // The row may have started to move before the second finger touched the screen, so move it back to the current
    // picture.
    if (isSwipeBlocked && !blocksSwipe) scrollToPicture(currentIndex);
  }

  return (
    <GestureHandlerRootView style={style} onLayout={handleLayout}>
      <FlatList
        key={width}
        ref={listRef}
        data={urls}
        keyExtractor={(url, index) => `${url}-${index}`}
        renderItem={({ item, index }) => (
          <ZoomablePicture
            uri={item}
            width={width}
            isCurrent={index === currentIndex}
            canLoad={index === currentIndex || canLoadOthers}
            onLoadEnd={() => setCanLoadOthers(true)}
            onTap={onClose}
            onSwipeBlockedChange={handleSwipeBlockedChange}
          />
        )}
        horizontal
        pagingEnabled
        scrollEnabled={!isSwipeBlocked}
        initialScrollIndex={startIndex}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        initialNumToRender={1}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // In browsers, an unmounted row may still report the end of scrolling, with a size of 0.
          if (layoutMeasurement.width) handleScroll(contentOffset.x);
        }}
        // A fixed width: if the row followed the width of the window, it could move to another picture before it is
        // remounted.
        style={{ width }}
      />
      <View pointerEvents="box-none" style={[styles.bar, { paddingTop: top }]}>
        <Text style={[styles.counter, { top }]}>{`${urls.length ? currentIndex + 1 : 0}/${urls.length}`}</Text>
        <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={onClose} style={styles.close}>
          {props.closeIcon ? (
            <Picture name="icon_close_white" size={px2dp(40)} />
          ) : (
            <Text style={styles.closeText}>{props.closeText || '关闭'}</Text>
          )}
        </Touchable>
      </View>
      {/* A mouse cannot swipe. */}
      {Platform.OS === 'web' && currentIndex > 0 ? (
        <ArrowButton direction="left" onPress={() => scrollToPicture(currentIndex - 1)} />
      ) : null}
      {Platform.OS === 'web' && currentIndex < lastIndex ? (
        <ArrowButton direction="right" onPress={() => scrollToPicture(currentIndex + 1)} />
      ) : null}
      {renderFooter ? <View style={[styles.footer, { bottom }]}>{renderFooter(currentIndex)}</View> : null}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  // Receipts are as white as the text, so the text needs a dark background.
  bar: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', backgroundColor: 'rgba(0,0,0,0.45)' },
  counter: {
    position: 'absolute',
    left: 0,
    right: 0,
    fontSize: px2dp(32),
    lineHeight: px2dp(88),
    color: '#fff',
    textAlign: 'center',
  },
  close: { minWidth: px2dp(88), height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
  closeText: { marginHorizontal: 16, fontSize: px2dp(30), color: '#fff' },
  arrowButton: {
    position: 'absolute',
    top: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  footer: { position: 'absolute', left: 0, right: 0 },
});
