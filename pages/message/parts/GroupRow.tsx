/*
 * Shows one message group as a row and opens that group by its code when tapped. The same code
 * selects the icon, so the row needs nothing beyond the group itself and the choice of press
 * feedback. When dimsOnPress is false, an activeOpacity of 1 keeps the row fully opaque under the
 * finger; otherwise Touchable's own default applies.
 */
import { StyleSheet, View } from 'react-native';

import { openMessageGroup } from '@/app/live/openMessage';
import type { MessageGroup } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { QVBadge, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { groupIconOf } from './groups';

/** A group in the message centre, with its latest message and its unread count. */
export const GroupRow = ({ group, dimsOnPress }: { group: MessageGroup; dimsOnPress: boolean }) => {
  // A missing notReadCount counts as 0, which hides the badge because it needs a count above 0.
  const { groupCode = '', groupName, notReadCount = 0, lastMessageContent } = group;
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={dimsOnPress ? undefined : 1}
      onPress={() => openMessageGroup(groupCode)}
      style={styles.row}
    >
      <View>
        <Picture name={groupIconOf(groupCode)} size={px2dp(88)} />
        <QVBadge value={notReadCount} show={notReadCount > 0} style={styles.badge} />
      </View>
      <View style={styles.textColumn}>
        <Text numberOfLines={1} style={styles.name}>
          {groupName}
        </Text>
        <Text numberOfLines={1} style={styles.lastMessage}>
          {lastMessageContent}
        </Text>
      </View>
      <Picture name="iconRightGray" size={px2dp(32)} />
    </Touchable>
  );
};

/**
 * The text column takes the width left between the icon and the arrow. Together with numberOfLines
 * this cuts long names and messages short, so that the fixed row height holds.
 */
const styles = StyleSheet.create({
  row: {
    height: px2dp(168),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  badge: { top: -px2dp(6), right: -px2dp(12) },
  textColumn: { flex: 1, marginHorizontal: px2dp(28) },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  lastMessage: { marginTop: px2dp(6), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
});
