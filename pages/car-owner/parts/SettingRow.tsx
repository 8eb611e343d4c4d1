/*
 * Draws one tappable row with an optional icon, a title, an optional editable value and an
 * optional value with an arrow. The content props are destructured by name, and the rest travels
 * on as styleProps, from which defaults and overrides are read. The row keeps no state: a tap
 * anywhere on it runs onPress, and the parent passes in new values.
 */
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureSource } from '@/images';

type SettingRowProps = {
  title: string;
  icon?: PictureSource;
  onPress?: () => unknown;
  /** The current value, shown before the arrow. */
  titleRight?: string;
  /**
   * Colours both titleRight and TextMiddle.
   */
  rightColor?: string;
  /** An editable value in the middle of the row. The user taps the row to change it. */
  TextMiddle?: string;
  /** Whether to draw a hairline at the bottom. */
  renderSegment?: boolean;
  showArrow?: boolean;
  /**
   * Comes before style in the style array, so a backgroundColor in style wins over it.
   */
  rowItemBackgroundColor?: string;
  /**
   * Has no effect if renderSegment is false.
   */
  lineColor?: string;
  titleColor?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Styles the box around the icon, so it does nothing in a row without one.
   */
  leftStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the whole area beside the icon, title included, and can override the bottom line
   * because it is applied after it.
   */
  rightStyle?: StyleProp<ViewStyle>;
};

/** A row in a settings list. It shows a title and the current value; tapping it opens the setting. */
export function SettingRow({ title, icon, onPress, titleRight, TextMiddle, ...styleProps }: SettingRowProps) {
  const { rightColor = '#999796', renderSegment = true, showArrow = true, lineColor = '#F0EFEF' } = styleProps;
  const background = { backgroundColor: styleProps.rowItemBackgroundColor ?? '#fff' };
  // Dividing 1 by the pixel ratio gives one physical pixel, for example 1/3 of a layout unit on a
  // 3x screen. If renderSegment is false, the result is false, which style arrays ignore.
  const bottomBorder = renderSegment && { borderBottomWidth: 1 / PixelRatio.get(), borderBottomColor: lineColor };
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={[background, styleProps.style]}>
      <View style={styles.row}>
        {icon ? (
          <View style={[styles.icon, styleProps.leftStyle]}>
            <Picture source={icon} size={px2dp(36)} />
          </View>
        ) : null}
        <View style={[styles.content, bottomBorder, styleProps.rightStyle]}>
          <Text style={[styles.text, { color: styleProps.titleColor ?? '#333232' }]}>{title}</Text>
          {TextMiddle ? (
            <View style={styles.middle}>
              <Text style={[styles.text, { color: rightColor }]}>{TextMiddle}</Text>
              <View style={styles.editButton}>
                <Picture name="iconModifyPhone" size={px2dp(24)} />
                <Text style={styles.editText}>修改</Text>
              </View>
            </View>
          ) : null}
          <View style={styles.right}>
            {titleRight ? <Text style={[styles.text, { color: rightColor }]}>{titleRight}</Text> : null}
            {showArrow ? <Picture name="iconRightGray" size={px2dp(28)} /> : null}
          </View>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The bottom line belongs to content, not to row, so it starts after the icon and keeps the
 * 24-unit side margins. The editButton is only drawn as a button; its taps go to the surrounding
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: px2dp(100) },
  icon: { justifyContent: 'center', paddingLeft: px2dp(24) },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: px2dp(24),
  },
  text: { fontSize: px2dp(30) },
  middle: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginLeft: px2dp(48) },
  editButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(4),
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(4),
    borderWidth: 1,
    borderColor: Colors.primary4,
    borderRadius: px2dp(8),
  },
  editText: { fontSize: px2dp(22), color: Colors.primary4 },
  right: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
});
