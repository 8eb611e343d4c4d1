/*
 * Shows a searchable list of transport orders with a button for a new one. The filter bar does not
 * touch the list directly: its text and choices are turned into `params`, which the list uses for
 * its requests. A `refrashOrderList` event restarts the list through its ref.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { openNewOrder } from '@/business/freight';
import { GradientAddButton, type ListHandle, PictureHeader, QVListView, SearchFilterBar } from '@/common';

import { orderFilterSections, toOrderParams } from './filters';
import { SalesmanOrderItem } from './parts/SalesmanOrderItem';

/**
 * Shared by the option and the check in `onChange`, so that the two cannot drift apart.
 */
const ownOrdersOption = 1;
const filterSections = {
  ...orderFilterSections,
  creator: {
    title: '谁创建的',
    preventsDeselect: true,
    options: [
      { name: '只看我的', val: ownOrdersOption },
      { name: '全部', val: 2 },
    ],
  },
} as const;
const emptyFilter = { creationDates: { startTime: '', endTime: '' }, from: '', to: '' };

/** The list of the company's transport orders, for its salesmen. */
export const SalesmanTransport = observer(function SalesmanTransport({ route }: ScreenProps<'SalesmanTransport'>) {
  const { userId = '' } = useStore().userStore.userBaseInfo;
  // `userId` starts empty and gets the user's ID only when the own-orders option is chosen; 全部
  // sends it empty again.
  const [params, setParams] = useState<ListParams<'salesman.pageOrder'>>(() => ({
    ...toOrderParams('', emptyFilter),
    userId: '',
  }));
  const listRef = useRef<ListHandle>(null);
  // The ref is null while no list is mounted, hence the optional call. `params` stay as they are,
  // so the filter survives the refresh.
  useDeviceEvent('refrashOrderList', () => listRef.current?._init());

  return (
    <View style={styles.page}>
      <PictureHeader background="orderHeadBg" title="salesmanText" isTab={route.params.isTab} />
      <SearchFilterBar
        placeholder="请输入订单编号、客户姓名或电话"
        title="全部筛选"
        sections={filterSections}
        submitOnReset
        onChange={(text, filter) =>
          setParams({ ...toOrderParams(text, filter), userId: filter.creator === ownOrdersOption ? userId : '' })
        }
      />
      <QVListView
        ref={listRef}
        {...lists.salesman.pageOrder}
        keyProps="orderId"
        params={params}
        renderRow={(order) => <SalesmanOrderItem order={order} />}
        emptyText="暂未搜索到相关信息"
        renderFooter={() => <View style={styles.bottomSpace} />}
      />
      <GradientAddButton btnText="新增订单" click={openNewOrder} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  bottomSpace: { height: px2dp(180) },
});
