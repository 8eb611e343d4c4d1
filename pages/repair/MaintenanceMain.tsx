/*
 * Shows a station's orders in two tabs and starts the work on them: create, edit, cancel, scan and
 * open. The tab code held in type selects the endpoint, the labels and the card, and together with
 * the search text and date range it makes up the list's request params. The list reports back
 * through listProps, which feeds the totals above it. The refs serve the two actions that state
 * can't express: clearing the search bar and restarting the list.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  type DateRange,
  GradientAddButton,
  HeaderButton,
  type ListHandle,
  QVHeader,
  QVListView,
  QVTabs,
  type SearchBarHandle,
  SearchFilterBar,
  showResult,
  useListSummary,
} from '@/common';

import { type OrderListType, type RepairOrder, toOrderFilter } from './orders';
import { PaidOrderCard, UnpaidOrderCard } from './parts/OrderCard';
import { RepairTotal, type Totals } from './parts/RepairTotal';
import { useReloadOnDecision } from './useReloadOnDecision';

const tabs: { name: string; code: OrderListType }[] = [
  { name: '未核销', code: 2 },
  { name: '已核销', code: 1 },
];
/**
 * The keys are the codes used in tabs. TypeScript rejects the lookup by type if a code has no
 * entry here, but it does not notice a code that has no tab.
 */
const listConfigs = {
  2: {
    list: lists.repair.waitVerification,
    placeholder: '输入车牌号搜索',
    dateLabel: '创建日期',
  },
  1: {
    list: lists.repair.alreadyVerification,
    placeholder: '输入使用人姓名或手机号搜索',
    dateLabel: '核销时间',
  },
} as const;

/** Lists a repair station's unpaid and paid orders. */
export function MaintenanceMain() {
  // QVTabs is not told which tab is selected, so this start value has to agree with the first
  // entry of tabs.
  const [type, setType] = useState<OrderListType>(2);
  const [searchText, setSearchText] = useState('');
  const [dateRange, setDateRange] = useState<DateRange>({ startTime: '', endTime: '' });
  const searchBarRef = useRef<SearchBarHandle>(null);
  const listRef = useRef<ListHandle<RepairOrder>>(null);
  const { summary, listProps } = useListSummary<Totals>();
  // Does nothing while the list is not mounted.
  const reload = () => listRef.current?._init();

  useReloadOnDecision(listRef, reload);

  async function cancel(verificationRecordId: string) {
    const reply = await api.repair.cancelOrder({ verificationRecordId });
    showResult(reply, '取消成功');
  }
  const confirmCancel = (id: string) =>
    showMessageBox({
      title: '提示',
      text: '取消后该订单会被删除，是否继续？',
      okText: '确定',
      cancelText: '取消',
      isClickBg: false,
      okFn: () => cancel(id),
    });

  function renderOrder(order: RepairOrder) {
    const { verificationRecordId } = order;
    // The tab, not a field of the order, decides which card is drawn. A paid order is passed on
    // whole, because the detail page fills in from it what its own request does not return.
    if (type === 1)
      return (
        <PaidOrderCard
          order={order}
          onClick={() => goTo('RepairWriteOffDetail', { verificationRecordId, item: order })}
        />
      );
    return (
      <UnpaidOrderCard
        order={order}
        onEdit={() => goTo('EntRepairAdd', { verificationRecordId })}
        onCancel={() => confirmCancel(verificationRecordId)}
        onScan={() => goTo('QRCodeScanCAV', { verificationRecordId })}
      />
    );
  }

  const listConfig = listConfigs[type];
  return (
    <View style={styles.page}>
      <QVHeader
        title="检修管理"
        renderRight={() => <HeaderButton icon="iconListBlack" text="检修项目" onClick={() => goTo('PurposeLList')} />}
      />
      <RepairTotal totals={summary} type={type} />
      <QVTabs
        list={tabs}
        onChange={({ code }) => {
          searchBarRef.current?.clear();
          setSearchText('');
          // Pressing the current tab acts as a refresh. With search text present, clearing it
          // already changes the list's params, so reload is called only when there was none.
          // searchText still holds the value from the last render here, even though
          // setSearchText('') has just run.
          if (code !== type) setType(code);
          else if (!searchText) reload();
        }}
      />
      <SearchFilterBar
        ref={searchBarRef}
        placeholder={listConfig.placeholder}
        sections={{ days: { title: listConfig.dateLabel, ranges: ['今天', '近3天', '近7天', '近1月'] } }}
        onChange={(newText, selection) => {
          setSearchText(newText);
          setDateRange(selection.days);
        }}
      />
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...listConfig.list}
          keyProps="verificationRecordId"
          params={toOrderFilter(type, searchText, dateRange)}
          {...listProps}
          renderRow={renderOrder}
          emptyText="暂无记录"
          noMoreText=""
          renderFooter={() => <View style={styles.footer} />}
        />
        <GradientAddButton btnText="创建检修单" click={() => goTo('EntRepairAdd', {})} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1, paddingTop: px2dp(24) },
  // Keep the last order clear of the floating button.
  footer: { height: px2dp(200) },
});
