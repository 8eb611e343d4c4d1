/*
 * Stacks up to four optional parts in one centred column and leaves out those that were not
 * passed. The icon and the state are checked separately, so both appear if both are given. Nothing
 * is stored here: the output follows from the props alone, and the caller's styles come after the
 * built-in ones, so they win where both set a value.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureName, type PictureSource } from '@/images';

import { Text } from '../base/Text';

type DetailHeaderProps = {
  /**
   * A string is taken as a picture name and wrapped as `{ picture: icon }`; a source object goes
   * to Picture as it is.
   */
  icon?: PictureSource | PictureName;
  /** The state of the record, such as "已完成". */
  state?: ReactNode;
  stateStyle?: StyleProp<TextStyle>;
  /**
   * Only undefined hides the amount, so 0 is still displayed.
   */
  amount?: ReactNode;
  amountStyle?: StyleProp<TextStyle>;
  caption?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The top of a record's page: an icon or the state, the amount in large digits, and a caption. */
export const DetailHeader = ({ icon, state, amount, caption, ...styleProps }: DetailHeaderProps) => (
  <View style={[styles.head, styleProps.style]}>
    {icon ? <Picture source={typeof icon === 'string' ? { picture: icon } : icon} size={px2dp(96)} /> : null}
    {state ? <Text style={[styles.state, styleProps.stateStyle]}>{state}</Text> : null}
    {amount === undefined ? null : <Text style={[styles.amount, styleProps.amountStyle]}>{amount}</Text>}
    {caption ? <Text style={styles.caption}>{caption}</Text> : null}
  </View>
);

/**
 * The amount uses tabular digits, which all have the same width.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: px2dp(16), paddingHorizontal: px2dp(32), paddingVertical: px2dp(48) },
  state: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.primary4 },
  amount: {
    fontSize: px2dp(60),
    lineHeight: px2dp(76),
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3, textAlign: 'center' },
});
