import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';

import { Text } from '../base/Text';

import { BackImageOn } from './BackImage';

export type QVHeaderProps = {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the whole title area. */
  renderTitle?: () => ReactNode;
  /** Replaces the back button. */
  renderLeft?: () => ReactNode;
  leftStyle?: StyleProp<ViewStyle>;
  /** Overrides the back button's action, for pages that need to do something before they close. */
  onLeftMenuPress?: () => unknown;
  renderRight?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The header at the top of a page: the back button, the title, and the page's own content on the right. */
export const QVHeader = ({
  title,
  renderTitle,
  renderLeft,
  renderRight,
  onLeftMenuPress,
  ...styleProps
}: QVHeaderProps) => (
  <View style={[styles.bar, styleProps.style]}>
    <View style={[styles.slot, styles.left, renderLeft && styleProps.leftStyle]}>
      {renderLeft ? renderLeft() : <BackImageOn onClick={onLeftMenuPress} />}
    </View>
    {renderTitle ? (
      renderTitle()
    ) : (
      <View pointerEvents="none" style={styles.titleBox}>
        <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, styleProps.titleStyle]}>
          {title}
        </Text>
      </View>
    )}
    {renderRight ? <View style={[styles.slot, styles.right]}>{renderRight()}</View> : null}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,1)',
    borderBottomWidth: 2 / PixelRatio.get(),
    borderBottomColor: '#ebebeb',
  },
  slot: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { left: 0 },
  right: { right: 0 },
  // Leaves room for the buttons on both sides, so that a long title is truncated before it reaches them.
  titleBox: { flex: 1, alignItems: 'center', paddingHorizontal: px2dp(96) },
  title: { fontSize: px2dp(36), fontWeight: '400', color: '#000' },
});
