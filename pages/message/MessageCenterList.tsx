/*
 * Shows one group's messages in a paged list and keeps it in step with the unread count in the
 * message store. The list fetches its own rows; the page tells it to start again through a ref,
 * after messages were marked as read or when the count rises. Opening a message requires a
 * company, which is looked up again if the store has none.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { openMessage, type PlatformMessage } from '@/app/live/openMessage';
import { type ScreenProps, showMessageBox } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { HeaderButton, type ListHandle, QVHeader, QVListView, useToday } from '@/common';

import { MessageCard } from './parts/MessageCard';

/**
 * Groups without an entry get the general title 消息列表.
 */
const titles: Record<string, string | undefined> = { BXBX: '保险', soure: '货源大厅', VERIFY_NOTICE: '审核通知' }; // sic

/**
 * The messages in one group. Tapping a message marks it as read, and opens the record that it is about or the message
 * itself.
 */
export const MessageCenterList = observer(function MessageCenterList({ route }: ScreenProps<'MessageCenterList'>) {
  const { groupCode } = route.params;
  useToday();
  const { userStore, authorityStore, messageCenterStore } = useStore();
  const { userId } = userStore.userBaseInfo;
  const listRef = useRef<ListHandle>(null);
  const unreadCount =
    messageCenterStore.groupListMessage.find((group) => group.groupCode === groupCode)?.notReadCount ?? 0;
  // A ref, because remembering the count must not cause another render.
  const previousCountRef = useRef(unreadCount);
  // Reloads on a rise only: 1 to 2 means a new message, while 2 to 1 is merely remembered. On the
  // first run both counts are equal, so the list's own first load is not repeated.
  useEffect(() => {
    if (unreadCount > previousCountRef.current) listRef.current?._init();
    previousCountRef.current = unreadCount;
  }, [unreadCount]);
  // Stands after the hooks, which have to run in the same order on every render.
  if (!userId) return null;

  async function handleOpen(message: PlatformMessage) {
    // The user may have joined a company since the menus were loaded. The message may even be about that.
    if (!userStore.enterpriseInfo.enterpriseId) await authorityStore.reloadMenusAndEnterprise();
    if (!userStore.enterpriseInfo.enterpriseId) {
      const text = '您暂无企业，请先加入企业';
      return showMessageBox({ title: '提示', text, okText: '确定', isClickBg: false });
    }
    // Marking and opening start together, so the page opens without waiting for the platform. The
    // list reloads once the marking has finished, since an earlier reload could still return the
    // message as unread.
    const markAsReadPromise = messageCenterStore.readMessage({ source: groupCode, messageNo: message.messageNo });
    void markAsReadPromise.then(() => listRef.current?._init());
    return openMessage(groupCode, message);
  }

  async function markAllAsRead() {
    // Awaited for the same reason: the reload has to see the new state.
    await messageCenterStore.batchReadMessagee({ source: groupCode });
    listRef.current?._init();
  }
  const confirmMarkAllAsRead = () =>
    showMessageBox({
      title: '温馨提醒',
      text: '您确定要将所有消息标记为已读？',
      okText: '确定',
      cancelText: '取消',
      okFn: markAllAsRead,
    });

  return (
    <View style={styles.page}>
      <QVHeader
        title={titles[groupCode] ?? '消息列表'}
        renderRight={() => (
          <HeaderButton text="全部已读" icon="iconCleanBlack" color={Colors.text5} onClick={confirmMarkAllAsRead} />
        )}
      />
      <QVListView
        ref={listRef}
        {...lists.message.queryMessageList}
        params={{ source: groupCode, receiver: userId }}
        keyProps="messageNo"
        noMoreText="已经没有更多记录啦~"
        renderRow={(message) => (
          <MessageCard groupCode={groupCode} message={message} onOpen={() => handleOpen(message)} />
        )}
        emptyText="暂无相关信息"
        emptyImg="empty03"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
