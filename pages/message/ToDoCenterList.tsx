/*
 * Lists to-dos of one type with a search field and sends the user's decision on each. Search text
 * and type are params of the list, while the number in the title comes from the message store. A
 * decision therefore has to refresh the store's groups as well, or the title would keep the old
 * number.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { runInBackground, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { QVHeader, QVListView, QVSearchBar } from '@/common';

import type { TodoItem } from './apiTypes';
import { ApplicationCard } from './parts/ApplicationCard';

/** Applications from people who want to join the company. The user accepts or rejects them. */
export const ToDoCenterList = observer(function ToDoCenterList({ route }: ScreenProps<'ToDoCenterList'>) {
  const { groupCode } = route.params;
  const { userStore, messageCenterStore } = useStore();
  const [param, setParam] = useState('');
  // The applications that the user has decided on. Until the list has reloaded, their buttons are still shown, but
  // disabled.
  const [decidedIds, setDecidedIds] = useState<TodoItem['dealId'][]>([]);
  // Stands after the hooks, which have to run in the same order on every render.
  if (!userStore.userBaseInfo.userId) return null;

  // Accepting and rejecting differ only in the request, so it is passed in. On success the id is
  // recorded, which disables the buttons; on a refusal the reason is shown and the buttons stay
  // usable.
  async function decide(sendDecision: typeof api.user.passApply, { dealId }: TodoItem) {
    const reply = await sendDecision({ id: dealId });
    // Builds on the previous ids, so two decisions whose replies arrive close together do not
    // overwrite each other.
    if (reply.success) setDecidedIds((previous) => [...previous, dealId]);
    else tip(reply.msg);
    // Runs after a refusal too, and is not awaited.
    void runInBackground(messageCenterStore.listTodoGroup);
  }
  const confirmRejection = (item: TodoItem) =>
    showMessageBox({
      title: '温馨提醒',
      text: '是否拒绝该申请',
      okText: '确定',
      cancelText: '取消',
      okFn: () => decide(api.user.refuseApply, item),
    });

  // Group 4 holds the applications. A count of 1 gives 新成员申请(1); with 0 or no such group, the
  // brackets are left out.
  const waitingCount = messageCenterStore.groupListToDo.find((group) => group.groupCode === '4')?.notReadCount;
  const title = groupCode === '4' ? `新成员申请${waitingCount ? `(${waitingCount})` : ''}` : '待办列表';
  return (
    <View style={styles.page}>
      <QVHeader title={title} style={styles.header} />
      <QVSearchBar placeholder="输入申请人姓名或手机号搜索" onChange={setParam} />
      <QVListView
        {...lists.message.pageTodo}
        params={{ todoType: groupCode, param }}
        keyProps="dealId"
        noMoreText="已经没有更多记录啦~"
        renderRow={(item) => (
          <ApplicationCard
            item={item}
            disabled={decidedIds.includes(item.dealId)}
            onAgree={() => decide(api.user.passApply, item)}
            onRefuse={() => confirmRejection(item)}
          />
        )}
        emptyText="暂无相关信息"
        emptyImg="empty03"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  header: { borderBottomWidth: 0 },
});
