/*
 * Shows one of two order lists, chosen by the card type in the route, with tabs that filter by
 * status. The selected tab's type goes into the request as the status, and the row component is
 * chosen by the shape of each order. The list reloads when another page sends the updateOrder
 * event, as the payment page does after a payment.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKey } from '@/app/host';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { bizComponents, type ListHandle, QVHeader, QVListView } from '@/common';

import { type AllocationOrder, type TopUpOrder, topUpStateCodes } from './orders';
import { AllocationRow, TopUpRow } from './parts/OrderRows';

/**
 * The position matters: 0 holds the allocations and 1 the top-ups.
 */
const orderLists = [
  {
    list: lists.energy.getPumpDetail,
    tabs: [
      { tab: '全部', type: 0 },
      { tab: '待拨油', type: 1 },
      { tab: '已拨油', type: 2 },
    ],
  },
  {
    list: lists.trade.orderPage,
    tabs: [
      { tab: '全部', type: -1 },
      { tab: '待支付', type: topUpStateCodes.unpaid },
      { tab: '已完成', type: topUpStateCodes.paid },
    ],
  },
] as const;

/**
 * Lists companies' allocations of money to the driver's fuel cards or, with `cardType` 1, the top-ups that the driver
 * has ordered.
 */
export function Order({ route }: ScreenProps<'Order'>) {
  const isTopUpList = Number(route.params.cardType) === 1;
  const { list, tabs } = orderLists[isTopUpList ? 1 : 0];
  // 0 selects all orders in the allocation list, but not in the top-up list, where that tab has
  // type -1.
  const [status, setStatus] = useState<number>(0);
  const listRef = useRef<ListHandle>(null);
  const reload = () => listRef.current?._init();
  useDeviceEvent('updateOrder', reload);

  // The header button and the device's back key both come through here, so the event is sent
  // whichever way the driver leaves.
  function handleBack() {
    sendDeviceEvent('UPDATE_INTEGRAL', true);
    goBack();
  }
  useBackKey(handleBack);

  // Setting the same status again would not change the request, so a tap on the current tab
  // reloads the list explicitly.
  function openTab(tab: number) {
    if (tab === status) reload();
    else setStatus(tab);
  }
  // Only top-ups have an orderNo, which also narrows the type. After a cancellation the list
  // switches to all orders, or reloads if it already shows them.
  const renderOrder = (order: AllocationOrder | TopUpOrder) =>
    'orderNo' in order ? (
      <TopUpRow
        order={order}
        onCancelled={() => openTab(-1)}
        onClick={() =>
          goTo('OilOrderDetail', { orderNo: order.orderNo, toDetail: 0, allianceMemId: order.allianceMemId })
        }
      />
    ) : (
      <AllocationRow order={order} onClick={() => goTo('FictitiousOilCardOrderDetail', { cardData: order })} />
    );

  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title="Orvane油卡订单" onLeftMenuPress={handleBack} />
      <bizComponents.HeadTabs tabSources={tabs} status={status} changeStatus={openTab} />
      <QVListView
        {...list}
        ref={listRef}
        keyProps={isTopUpList ? 'orderNo' : 'id'}
        pageSize={4}
        params={{ status }}
        noMoreText="没有更多数据了"
        loadingTilte="正在加载更多数据.."
        renderRow={renderOrder}
        emptyText="暂无数据"
        emptyImg="empty01"
      />
    </View>
  );
}
