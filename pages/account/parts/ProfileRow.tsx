/*
 * Draws one row of the profile page, with a label on the left and either a picture or a text on
 * the right. `isTouchble` has the most influence: it enables the press, shows the arrow and is
 * also needed for the picture.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { iconAssets, Picture, type PictureSource } from '@/images';

type ProfileRowProps = {
  tips?: string;
  headImage?: PictureSource;
  rightText?: string;
  /**
   * Has no effect unless `isTouchble` and `headImage` are set as well.
   */
  showHeadImage?: boolean;
  showBottomLine?: boolean;
  justifyContent?: ViewStyle['justifyContent'];
  isTouchble?: boolean; // sic
  onClick?: () => unknown;
};

/** A row in the user's profile: a label with text or a round picture. */
export function ProfileRow({ tips, isTouchble, ...props }: ProfileRowProps) {
  // Holds the picture's source if all three conditions are met, and otherwise a falsy value, which
  // selects the text. A row that can't be pressed therefore shows `rightText` even if it was given
  // a picture.
  const picture = isTouchble && props.showHeadImage && props.headImage;
  return (
    <Touchable
      activeOpacity={1}
      disabled={!isTouchble}
      onPress={props.onClick}
      style={[styles.row, props.showBottomLine && styles.bottomBorder]}
    >
      <Text style={styles.label}>{tips}</Text>
      <View style={[styles.right, { justifyContent: props.justifyContent }]}>
        {picture ? (
          <Picture fillsBox source={picture} width={px2dp(96)} height={px2dp(96)} style={styles.picture} />
        ) : (
          <Text style={styles.text}>{props.rightText}</Text>
        )}
        {isTouchble && <Picture source={iconAssets.iconRightGray} width={16} height={16} />}
      </View>
    </Touchable>
  );
}

/**
 * The picture's radius of 48 is half its side of 96, which makes it round.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: px2dp(130),
    marginTop: px2dp(24),
    paddingHorizontal: px2dp(32),
    backgroundColor: '#fff',
  },
  bottomBorder: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: 'rgba(230, 227, 225, 1)' },
  label: { fontSize: px2dp(32), color: '#333232' },
  right: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { borderRadius: px2dp(48), overflow: 'hidden' },
  text: { fontSize: px2dp(32), color: '#999' },
});
