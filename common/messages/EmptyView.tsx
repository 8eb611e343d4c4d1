/*
 * Fills `PictureMessage` with a picture, a text and an optional second text. The second one goes
 * in as the footer and not as another line, because `lineStyle` applies to all lines alike and
 * this text has a style of its own.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { imageAssets, type PictureSource } from '@/images';

import { Text } from '../base/Text';

import { PictureMessage } from './PictureMessage';

type EmptyViewProps = {
  emptyIcon?: PictureSource;
  /**
   * An empty string draws no line at all, since `PictureMessage` drops it; only undefined brings
   * the default text.
   */
  noText?: string;
  noTextSecond?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textSecondStyle?: StyleProp<TextStyle>;
};

/** The empty state of a list whose rows the page loads itself. */
export const EmptyView = ({
  emptyIcon = imageAssets.empty01,
  noText = '暂无数据',
  noTextSecond,
  ...props
}: EmptyViewProps) => (
  <PictureMessage
    picture={emptyIcon}
    lines={noText}
    lineStyle={[styles.text, props.textStyle]}
    footer={noTextSecond ? <Text style={[styles.secondText, props.textSecondStyle]}>{noTextSecond}</Text> : null}
    style={[styles.box, props.style]}
  />
);

const styles = StyleSheet.create({
  box: { marginTop: px2dp(200), paddingTop: px2dp(40) },
  text: { marginTop: px2dp(40), color: '#9B9A97' },
  secondText: { fontSize: px2dp(28), lineHeight: px2dp(42), color: '#9B9A97', textAlign: 'center' },
});
