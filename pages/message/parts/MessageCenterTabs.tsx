import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { QVBadge, QVTabs } from '@/common';

const tabs = [
  { name: '消息', code: 0 },
  { name: '待办', code: 1 },
];

type MessageCenterTabsProps = {
  current: number;
  onChange: (tab: number) => void;
  unreadCounts: [messages: number, toDos: number];
};

/** The tabs for messages and to-dos, each with its unread count. */
export const MessageCenterTabs = ({ current, onChange, unreadCounts }: MessageCenterTabsProps) => (
  <View>
    <QVTabs list={tabs} current={current} onClick={({ code }) => onChange(code)} />
    <View style={styles.badges}>
      {unreadCounts.map((count, tab) => (
        <View key={tab} style={styles.column}>
          <QVBadge value={count} show={count > 0} style={styles.badge} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  badges: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'none' },
  column: { flex: 1 },
  // Place the badge right after the title, which has two characters.
  badge: { left: '50%', right: 'auto', top: px2dp(10), marginLeft: px2dp(26) },
});
