/*
 * Joins the messages of all notices with unread items into a single line, and renders nothing if
 * there are none. The whole bar is one button, so it can lead to only one message group: that of
 * the first unread notice.
 */
import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import type { CostNotice } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Icon } from '@/ui-kit';

/** Shows the driver's unread cost reviews, in a bar attached to the top of the next card. */
export function MsgTip({ notices }: { notices: CostNotice[] }) {
  // A missing count is taken as 0, so of the counts 0, 2 and undefined only the notice with 2
  // remains.
  const unreadNotices = notices.filter(({ waitReadNum = 0 }) => waitReadNum > 0);
  // The handler below reads `unreadNotices[0]`, which this return guarantees to exist.
  if (!unreadNotices.length) return null;
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => goTo('MessageCenterList', { groupCode: unreadNotices[0].groupCode ?? '' })}
      style={styles.bar}
    >
      <Icon name="base-icon-volume-2-Fill" size={32} color={Colors.warning4} />
      <Text numberOfLines={1} style={styles.text}>
        {unreadNotices.map(({ alterMessage }) => alterMessage).join(' ')}
      </Text>
      <Text style={styles.viewLinkText}>去查看</Text>
      <Icon name="base-icon-chevron-right-big" size={24} color={Colors.warning4} />
    </Touchable>
  );
}

/**
 * The bottom border and bottom corners are left plain so that the bar joins what is below it.
 */
const styles = StyleSheet.create({
  bar: {
    height: px2dp(72),
    marginHorizontal: px2dp(24),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: Colors.warning2,
    borderTopLeftRadius: px2dp(16),
    borderTopRightRadius: px2dp(16),
    backgroundColor: '#FDF5E7',
  },
  text: { flex: 1, marginHorizontal: px2dp(12), fontSize: px2dp(26), color: Colors.text5 },
  viewLinkText: { marginRight: px2dp(4), fontSize: px2dp(26), color: Colors.warning4 },
});
