/*
 * Draws the way back and a page's title picture as one touchable, so a tap on the title goes back
 * just like a tap on the arrow.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Touchable } from '../base/Touchable';

type BackButtonProps = {
  title: PictureName;
  /** The colour behind the arrow. */
  color?: ColorValue;
  /**
   * Falls back to `goBack` when undefined, so PictureHeader can pass on its own optional handler
   * as it is.
   */
  onClick?: () => unknown;
};

/** A back button, with the page's title as a picture next to it. */
export const BackButton = ({ title, color = '#E6E6E5', onClick = goBack }: BackButtonProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onClick} style={styles.button}>
    <View style={[styles.pill, { backgroundColor: color }]}>
      <Picture name="iconLeftBlack" size={px2dp(36)} />
    </View>
    <Picture name={title} />
  </Touchable>
);

/**
 * The pill's radius of 26 is half its height of 52, which makes the right end a half circle.
 */
const styles = StyleSheet.create({
  button: { height: px2dp(100), flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: px2dp(20) },
  pill: {
    width: px2dp(76),
    height: px2dp(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: px2dp(26),
    borderBottomRightRadius: px2dp(26),
  },
});
