import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import type { ScreenProps } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty } from '@/common';
import { PullToRefresh } from '@/common/lists/PullToRefresh';

import { CentreTabs } from './parts/CentreTabs';
import { GroupRow } from './parts/GroupRow';

const spinTime = 1500;

/** Lists the user's message groups, each with its unread count. A logistics company also has a tab for its to-dos. */
export const MessageCenter = observer(function MessageCenter({ route }: ScreenProps<'MessageCenter'>) {
  const { userStore, messageCenterStore } = useStore();
  const hasToDos = userStore.role === 'qyyg' && userStore.modCode === 'servicedesk';
  const [tab, setTab] = useState(route.params.cur || 0);
  const [isRefreshing, setIsRefreshing] = useState(false);

  function load() {
    void messageCenterStore.getMessageGroup();
    if (hasToDos) void messageCenterStore.listTodoGroup();
  }
  // The store keeps the groups up to date, so the page requests them only when it opens.
  useEffectOnce(load);

  function refresh() {
    load();
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), spinTime);
  }

  const showsToDos = hasToDos && tab === 1;
  const groups = showsToDos ? messageCenterStore.groupListToDo : messageCenterStore.groupListMessage;
  const lacks = showsToDos ? messageCenterStore.toDosLoadState : messageCenterStore.messagesLoadState;
  const refusal = showsToDos ? messageCenterStore.toDosRefusal : messageCenterStore.messagesRefusal;

  function empty() {
    if (lacks === 'loading') return <Loading style={styles.empty} />;
    if (lacks === 'failed') return <LoadFailed reason={refusal} onRetry={load} />;
    const desc = showsToDos ? '您暂时还没有待办噢~' : '您暂时还没有消息噢~';
    return <QVEmpty emptyImg="empty01" desc={desc} boxStyle={styles.empty} />;
  }
  return (
    <View style={styles.page}>
      {hasToDos ? (
        <CentreTabs
          current={tab}
          onChange={setTab}
          unread={[messageCenterStore.allCountNotReadMessage, messageCenterStore.allCountNotReadToDo]}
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
          <GroupRow key={group.groupCode} group={group} dims={showsToDos} />
        ))}
        {groups.length === 0 ? empty() : null}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  empty: { marginTop: px2dp(200) },
});
