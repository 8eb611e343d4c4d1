/*
 * Shows a row of pages, each as wide as the screen, under a bar with a counter and a close button.
 * The scroll offset decides the position, which in turn drives the counter, the footer and the
 * page that counts as shown. A page reports through `onZoom` whether it is zoomed, and the row
 * cannot be swiped in the meantime.
 */
import { type ReactNode, useRef, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { px2dp, screenWidth } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { ZoomPicture } from './ZoomPicture';

export type PictureShowProps = {
  addresses: string[];
  /**
   * Index of the picture to start with, read on the first render only. It is limited to the valid
   * range.
   */
  first: number;
  closeIcon?: boolean;
  /**
   * Ignored if `closeIcon` is set; an empty text falls back to the default label.
   */
  closeText?: string;
  /**
   * Also passed to the pictures as their `onTap`.
   */
  onClose: () => void;
  /**
   * Gets the index, counted from 0, whenever it changes, but not for the picture shown at the
   * start.
   */
  onChange?: (index?: number) => unknown;
  renderFooter?: (index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The pictures side by side, one on the screen at a time. */
export function PictureShow({ addresses, first, onClose, onChange, renderFooter, style, ...props }: PictureShowProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Stays 0 for an empty list, so that the limits below never yield -1.
  const last = Math.max(0, addresses.length - 1);
  const [position, setPosition] = useState(() => Math.min(Math.max(0, first), last));
  const [isZoomed, setIsZoomed] = useState(false);
  // Keeps the first position, so that `initialScrollIndex` does not change with every swipe.
  const start = useRef(position).current;

  function follow(offset: number) {
    // The position changes halfway between two pages: at a width of 400, offset 199 gives 0 and
    // 200 gives 1. The limits absorb a row that bounces past either end.
    const next = Math.min(last, Math.max(0, Math.round(offset / screenWidth)));
    // Many scroll events arrive during one swipe, and `onChange` must be called once per new
    // position.
    if (next === position) return;
    setPosition(next);
    onChange?.(next);
  }

  return (
    <GestureHandlerRootView style={style}>
      <FlatList
        data={addresses}
        keyExtractor={(address, index) => `${address}-${index}`}
        renderItem={({ item, index }) => (
          <ZoomPicture uri={item} isShown={index === position} onTap={onClose} onZoom={setIsZoomed} />
        )}
        horizontal
        pagingEnabled
        scrollEnabled={!isZoomed}
        initialScrollIndex={start}
        getItemLayout={(_, index) => ({ length: screenWidth, offset: screenWidth * index, index })}
        initialNumToRender={1}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      />
      <View pointerEvents="box-none" style={[styles.bar, { top }]}>
        <Text style={styles.position}>{`${addresses.length ? position + 1 : 0}/${addresses.length}`}</Text>
        <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={onClose} style={styles.close}>
          {props.closeIcon ? (
            <Picture name="icon_close_white" size={px2dp(40)} />
          ) : (
            <Text style={styles.closeText}>{props.closeText || '关闭'}</Text>
          )}
        </Touchable>
      </View>
      {renderFooter ? <View style={[styles.footer, { bottom }]}>{renderFooter(position)}</View> : null}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  position: { position: 'absolute', left: 0, right: 0, fontSize: px2dp(32), color: '#fff', textAlign: 'center' },
  close: { minWidth: px2dp(88), height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
  closeText: { marginHorizontal: 16, fontSize: px2dp(30), color: '#fff' },
  footer: { position: 'absolute', left: 0, right: 0 },
});
