/*
 * Lays a title row over a background picture that also fills the space above the row. A tab gets
 * the bare title, other pages get a touchable with arrow and title that calls `onBack`.
 */
import { StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { Colors, px2dp, screenWidth } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Touchable } from '../base/Touchable';
import { useBehindClock } from '../page/edges';

type PictureHeadProps = {
  background: PictureName;
  title: PictureName;
  /** A tab has no way back. */
  isTab?: boolean;
  /**
   * Not used on a tab, which renders no touchable.
   */
  onBack?: () => unknown;
};

/** The top of a list that is a home of its own: a picture, and its name drawn beside the way back. */
export function PictureHead({ background, title, isTab, onBack = goBack }: PictureHeadProps) {
  // Its `paddingTop` is used twice: it pushes the row down, and it is added to the picture's
  // height. With a padding of 40 the picture is `px2dp(100) + 40` high and ends exactly where the
  // row does.
  const behindClock = useBehindClock();
  return (
    <View style={[styles.head, behindClock]}>
      <Picture
        name={background}
        width={screenWidth}
        height={px2dp(100) + behindClock.paddingTop}
        style={styles.background}
      />
      {isTab ? (
        <View style={[styles.back, styles.tab]}>
          <Picture name={title} />
        </View>
      ) : (
        <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onBack} style={styles.back}>
          <View style={styles.pill}>
            <Picture name="iconLeftBlack" size={px2dp(36)} />
          </View>
          <Picture name={title} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * Both variants share `back`, so the title sits at the same height.
 */
const styles = StyleSheet.create({
  head: { backgroundColor: Colors.fill1 },
  background: { position: 'absolute', top: 0, left: 0 },
  back: { height: px2dp(100), flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: px2dp(20) },
  tab: { marginLeft: px2dp(32) },
  pill: {
    width: px2dp(76),
    height: px2dp(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: px2dp(26),
    borderBottomRightRadius: px2dp(26),
    backgroundColor: '#E6E6E5',
  },
});
