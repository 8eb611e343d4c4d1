/*
 * Lays out a settings row from an optional icon and a content box with the title, the value and
 * the arrow. Whether `onClick` is given decides if the row behaves as a button.
 */
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';

type ListItemProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * A value of 0 is displayed as "0", because only `undefined` is replaced by the empty default.
   */
  extra?: string | number;
  extraStyle?: StyleProp<TextStyle>;
  icon?: PictureSource;
  /** "empty" hides the arrow. */
  arrow?: 'empty';
  onClick?: Action;
  style?: StyleProp<ViewStyle>;
  /**
   * Applies to everything to the right of the icon, including the title.
   */
  rightBoxStyle?: StyleProp<ViewStyle>;
};

/** A row on a settings page: a title, the current value and an arrow. */
export function ListItem({ title = '标题', extra = '', icon, arrow, onClick, ...props }: ListItemProps) {
  // Without `onClick` the row has no button role, and an opacity of 1 keeps it from dimming when
  // touched. The arrow doesn't depend on `onClick`, so a row that only displays a value needs
  // `arrow="empty"` to hide it.
  return (
    <Touchable
      accessibilityRole={onClick && 'button'}
      activeOpacity={onClick ? undefined : 1}
      onPress={onClick}
      style={[styles.row, props.style]}
    >
      {icon ? <Picture source={icon} size={px2dp(40)} style={styles.icon} /> : null}
      <View style={[styles.content, props.rightBoxStyle]}>
        <Text numberOfLines={1} style={[styles.title, props.titleStyle]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={[styles.extra, props.extraStyle]}>
          {extra}
        </Text>
        {arrow === 'empty' ? null : <Picture name="iconRightGray" size={px2dp(28)} style={styles.arrow} />}
      </View>
    </Touchable>
  );
}

/**
 * The border belongs to the content box, so the line starts after the icon and runs to the right
 * edge. Its width is one physical pixel, for example 1/3 at a pixel ratio of 3. The title keeps
 * its width up to 70% of the box, and the value is cut off in what remains.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: px2dp(110),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  icon: { marginRight: px2dp(20) },
  content: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: px2dp(32),
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: Colors.border1,
  },
  title: { flexShrink: 0, maxWidth: '70%', fontSize: px2dp(32), color: '#333232' },
  extra: { flex: 1, marginLeft: px2dp(24), fontSize: px2dp(32), color: Colors.text3, textAlign: 'right' },
  arrow: { marginLeft: px2dp(12) },
});
