/*
 * Renders one message as a time label with a tappable card below it. The message supplies the
 * texts and the unread mark, while the group code, which is the same for the whole group, selects
 * the icon and decides whether the card has a details footer. Opening is left to the parent
 * through onOpen, and so is any change to the read state.
 */
import { StyleSheet, View } from 'react-native';

import { isAboutRecord, type PlatformMessage } from '@/app/live/openMessage';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatSentTime } from './formatSentTime';
import { messageIconOf } from './groups';

/**
 * The group code is passed separately because both messageIconOf and isAboutRecord work on the
 * group and not on the single message.
 */
type MessageCardProps = { groupCode: string; message: PlatformMessage; onOpen: () => unknown };

/** A message. The time it was sent is shown above it. */
export function MessageCard({ groupCode, message, onOpen }: MessageCardProps) {
  // readTime serves as the read flag: a message without one gets the red dot. The card keeps no
  // copy of it, so the dot goes away only when the parent passes a message that has a readTime.
  const { messageTitle, messageContent, createTime, readTime } = message;
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{formatSentTime(createTime)}</Text>
      <Touchable accessibilityRole="button" onPress={onOpen} style={styles.card}>
        <View style={styles.message}>
          <Picture name={messageIconOf(groupCode)} size={px2dp(72)} />
          <View style={styles.textColumn}>
            <View style={styles.heading}>
              <Text style={styles.title}>{messageTitle}</Text>
              {readTime ? null : <View accessibilityLabel="未读" style={styles.dot} />}
            </View>
            <Text style={styles.content}>{messageContent}</Text>
          </View>
        </View>
        {isAboutRecord(groupCode) ? (
          <View style={styles.footer}>
            <Text style={styles.details}>查看详情</Text>
            <Picture name="iconRightGray" size={px2dp(28)} />
          </View>
        ) : null}
      </Touchable>
    </View>
  );
}

/**
 * The time label's radius of 22 is half its line height of 44, which makes round ends, and
 * overflow clips the background to them. The title may shrink, so a long one wraps and leaves room
 * for the unread dot beside it.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingTop: px2dp(32) },
  time: {
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(22),
    overflow: 'hidden',
    fontSize: px2dp(24),
    lineHeight: px2dp(44),
    color: Colors.text4,
    backgroundColor: Colors.border1,
  },
  card: {
    alignSelf: 'stretch',
    marginTop: px2dp(20),
    marginHorizontal: px2dp(24),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  message: { flexDirection: 'row', paddingVertical: px2dp(28) },
  textColumn: { flex: 1, marginLeft: px2dp(20) },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  dot: {
    width: px2dp(14),
    height: px2dp(14),
    marginLeft: px2dp(10),
    borderRadius: px2dp(7),
    backgroundColor: Colors.danger4,
  },
  content: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(42), color: Colors.text4 },
  footer: {
    height: px2dp(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  details: { fontSize: px2dp(28), color: Colors.text5 },
});
