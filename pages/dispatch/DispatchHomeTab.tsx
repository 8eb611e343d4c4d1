/*
 * Drives an order list from a filter bar. The chosen filters are turned into request parameters
 * and kept in state, and the list receives them as `params`. A `refrashOrderList` event reloads
 * the list through its ref and leaves the parameters alone, so a refresh keeps the current search.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import {
  creatorSection,
  getPastMonthRange,
  HeaderButton,
  type ListHandle,
  QVHeader,
  QVListView,
  SearchFilterBar,
  toDateTimeRange,
} from '@/common';

import { orderStates } from './orders';
import { DispatchOrderCard } from './parts/DispatchOrderCard';

/**
 * The keys are the names that `onChange` destructures below, so rename them in both places. The
 * states are offered in the order 0, 4, 1, 2, 3, and a code without an entry in `orderStates` gets
 * an empty name instead of throwing.
 */
const sections = {
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'], initialValue: '近1月' },
  status: {
    title: '订单状态',
    multiple: true,
    options: [0, 4, 1, 2, 3].map((val) => ({ name: orderStates[val]?.name ?? '', val })),
  },
  orderMode: {
    title: '是否甩挂',
    options: [
      { name: '是', val: '2' },
      { name: '否', val: '1' },
    ],
  },
  creator: creatorSection,
  goodsTypeName: { title: '货物种类', placeholder: '请输入货物名称' },
} as const;

/** The dispatcher's home page: the company's transport orders, with buttons to dispatch vehicles for them. */
export const DispatchHomeTab = observer(function DispatchHomeTab({ route }: ScreenProps<'DispatchHomeTab'>) {
  const { userId = '' } = useStore().userStore.userBaseInfo;
  const listRef = useRef<ListHandle>(null);
  // The initializer runs on the first render only. Its range of a past month corresponds to the
  // initial 近1月 of the date filter; if one changes, the other must follow, or the first list will
  // not fit the filter on display.
  const [params, setParams] = useState<ListParams<'salesman.pageOrder'>>(() => {
    const { startTime, endTime } = toDateTimeRange(getPastMonthRange());
    return { time1: startTime, time2: endTime };
  });
  // The ref is null while the list is not mounted, and an event that arrives then is ignored.
  useDeviceEvent('refrashOrderList', () => listRef.current?._init());

  // `() => null` leaves the left side of the header empty, while `undefined` leaves it to
  // `QVHeader`. Only an explicit `isTab` of false takes the second path, so a missing `isTab`
  // counts as being a tab.
  return (
    <View style={styles.page}>
      <QVHeader
        title="调度派车"
        renderLeft={route.params.isTab === false ? undefined : () => null}
        renderRight={() => <HeaderButton text="我的运力" onClick={() => goTo('MyTransportAbility')} />}
      />
      <SearchFilterBar
        placeholder="输入客户名或电话"
        actionText="搜索"
        title="全部筛选"
        sections={sections}
        onChange={(appname, { creationDates, status, orderMode, creator, goodsTypeName }) => {
          const { startTime, endTime } = toDateTimeRange(creationDates);
          // Replaces the whole object, so a filter that was cleared does not linger. Blank dates
          // become null, states are joined with commas ([0, 4] gives '0,4' and no choice gives an
          // empty string), and creator '1' sends the user's own id where other choices send an
          // empty string.
          setParams({
            appname,
            time1: startTime || null,
            time2: endTime || null,
            status: status.join(','),
            orderMode,
            userId: creator === '1' ? userId : '',
            goodsTypeName,
          });
        }}
      />
      <QVListView
        ref={listRef}
        {...lists.salesman.pageOrder}
        params={params}
        keyProps="orderId"
        renderRow={(detail) => <DispatchOrderCard detail={detail} />}
        emptyText="暂无订单"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
