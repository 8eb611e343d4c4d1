/*
 * Draws a small label over a tile, or nothing unless there is a photo and addType is "edit" or
 * "update". It handles no presses itself; the surrounding tile does.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

/**
 * An empty fileId counts as no photo. isOutDate colours the badge red, and isTitled moves it away
 * from the title bar.
 */
type RetakeBadgeProps = { addType?: string; fileId?: string; isOutDate?: boolean; isTitled?: boolean };

/** A badge in the corner of a stored photo, which shows that the user can replace it. */
export const RetakeBadge = ({ addType, fileId, isOutDate, isTitled }: RetakeBadgeProps) =>
  fileId && (addType === 'edit' || addType === 'update') ? (
    <View style={[styles.badge, isTitled && styles.aboveTitle, isOutDate && styles.outdated]}>
      <Picture name="iconEditWhite" size={px2dp(24)} />
      <Text style={styles.text}>重新上传</Text>
    </View>
  ) : null;

/**
 * aboveTitle must reset bottom to "auto": with both top and bottom at 0, the badge would stretch
 * over the tile's full height.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(14),
    paddingVertical: px2dp(6),
    borderTopLeftRadius: px2dp(12),
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  aboveTitle: { top: 0, bottom: 'auto', borderTopLeftRadius: 0, borderBottomLeftRadius: px2dp(12) },
  outdated: { backgroundColor: Colors.danger4 },
  text: { fontSize: px2dp(22), color: Colors.text1 },
});
