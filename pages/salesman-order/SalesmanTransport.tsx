import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { GradientAddButton, type ListHandle, PictureHeader, QVListView, SearchFilterBar } from '@/common';

import { orderParams, orderSections } from './filters';
import type { OrderRow } from './order';
import { addOrder } from './orderActions';
import { SalesmanOrderItem } from './parts/SalesmanOrderItem';

const mine = 1;
const sections = {
  ...orderSections,
  creator: {
    title: '谁创建的',
    preventsDeselect: true,
    options: [
      { name: '只看我的', val: mine },
      { name: '全部', val: 2 },
    ],
  },
} as const;
const nothing = { created: { startTime: '', endTime: '' }, from: '', to: '' };

/** The list of the company's transport orders, for its salesmen. */
export const SalesmanTransport = observer(function SalesmanTransport({ route }: ScreenProps<'SalesmanTransport'>) {
  const { userId = '' } = useStore().userStore.userBaseInfo;
  const [params, setParams] = useState<object>(() => ({ ...orderParams('', nothing), userId: '' }));
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashOrderList', () => list.current?._init());

  return (
    <View style={styles.page}>
      <PictureHeader background="orderHeadBg" title="salesmanText" isTab={route.params.isTab} />
      <SearchFilterBar
        placeholder="请输入订单编号、客户姓名或电话"
        title="全部筛选"
        sections={sections}
        submitOnReset
        onChange={(text, choices) =>
          setParams({ ...orderParams(text, choices), userId: choices.creator === mine ? userId : '' })
        }
      />
      <QVListView<OrderRow>
        ref={list}
        {...lists.salesman.pageOrder}
        keyProps="orderId"
        params={params}
        renderRow={(order) => <SalesmanOrderItem order={order} />}
        emptyText="暂未搜索到相关信息"
        renderFooter={() => <View style={styles.room} />}
      />
      <GradientAddButton btnText="新增订单" click={addOrder} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  room: { height: px2dp(180) },
});
