/*
 * Shows the groups from the message store, either messages or to-dos, depending on the selected
 * tab. The page itself keeps just the tab and the state of the spinner. Groups, counts, load
 * states and failure reasons live in the store, and the observer renders again when they change.
 * The same load function serves opening, pulling down and retrying.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import type { ScreenProps } from '@/app/navigation';
import { isEnterprise, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty } from '@/common';
import { PullToRefresh } from '@/common/lists/PullToRefresh';

import { GroupRow } from './parts/GroupRow';
import { MessageCenterTabs } from './parts/MessageCenterTabs';

const spinnerMs = 1500;

/** Lists the user's message groups, each with its unread count. A logistics company also has a tab for its to-dos. */
export const MessageCenter = observer(function MessageCenter({ route }: ScreenProps<'MessageCenter'>) {
  const { userStore, messageCenterStore } = useStore();
  // Decides whether the tabs are drawn, whether to-dos are requested and whether they can be
  // shown, so the three stay consistent.
  const hasToDoTab = isEnterprise(userStore.role) && userStore.modCode === 'servicedesk';
  const [tab, setTab] = useState(route.params.cur || 0);
  const [isRefreshing, setIsRefreshing] = useState(false);

  // Neither request is awaited. Their results reach the page through the store.
  function load() {
    void messageCenterStore.getMessageGroup();
    if (hasToDoTab) void messageCenterStore.listTodoGroup();
  }
  // The store keeps the groups up to date, so the page requests them only when it opens.
  useEffectOnce(load);

  // The spinner runs for a fixed 1500 ms, independent of when the replies arrive.
  function refresh() {
    load();
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), spinnerMs);
  }

  // The route can ask for tab 1 even if the user has no to-do tab. Checking both makes the page
  // fall back to the messages then.
  const showsToDos = hasToDoTab && tab === 1;
  const groups = showsToDos ? messageCenterStore.groupListToDo : messageCenterStore.groupListMessage;
  const loadState = showsToDos ? messageCenterStore.toDosLoadState : messageCenterStore.messagesLoadState;
  const failureReason = showsToDos ? messageCenterStore.toDosRefusalReason : messageCenterStore.messagesRefusalReason;

  // Called for an empty list only, so groups already in the store stay visible during a reload or
  // after a failed one. Loading and failure are checked first; otherwise the page would claim that
  // there are no messages before it knows.
  function renderEmpty() {
    if (loadState === 'loading') return <Loading style={styles.topMargin} />;
    if (loadState === 'failed') return <LoadFailed reason={failureReason} onRetry={load} />;
    const desc = showsToDos ? '您暂时还没有待办噢~' : '您暂时还没有消息噢~';
    return <QVEmpty emptyImg="empty01" desc={desc} boxStyle={styles.topMargin} />;
  }
  return (
    <View style={styles.page}>
      {hasToDoTab ? (
        <MessageCenterTabs
          current={tab}
          onChange={setTab}
          unreadCounts={[messageCenterStore.allCountNotReadMessage, messageCenterStore.allCountNotReadToDo]}
        />
      ) : null}
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={
          <PullToRefresh
            refreshing={isRefreshing}
            onRefresh={refresh}
            title={isRefreshing ? '刷新中....' : '下拉刷新'}
          />
        }
      >
        {groups.map((group) => (
          <GroupRow key={group.groupCode} group={group} dimsOnPress={showsToDos} />
        ))}
        {groups.length === 0 ? renderEmpty() : null}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  topMargin: { marginTop: px2dp(200) },
});
