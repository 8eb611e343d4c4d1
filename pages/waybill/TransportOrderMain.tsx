/*
 * Shows the company's waybills in a list whose request is built from two pieces of state: the
 * chosen tab and the search with its filters. Each render combines them into `params` for the
 * list. The list's reply flows back up as `counts` for the tabs. Other pages can't reach the list
 * directly, so they send device events that reload it through `listRef`.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useBackKey } from '@/app/host';
import { goHome, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { DispatcherWaybillCard, receiptStateOptions, WaybillStatusTabs } from '@/business/waybill';
import { creatorSection, type ListHandle, PictureHeader, QVListView, SearchFilterBar, toDateTimeRange } from '@/common';
import { getInitialValues, toFilterSelection } from '@/common/filter/sections';

/**
 * The keys matter beyond this page's layout: `goodsName`, `createrName` and `receiptState` go into
 * the request under these names. The initial value of `creationDates` must be one of its `ranges`.
 */
const sections = {
  creationDates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'], initialValue: '近1月' },
  creator: creatorSection,
  receiptState: { title: '回单审核状态', options: receiptStateOptions },
  goodsName: { title: '货物名称', placeholder: '请输入货物名称' },
  createrName: { title: '订单创建人', placeholder: '请输入订单创建人' },
} as const;

/**
 * Shared by the back key and the header's back button, so both lead to the same page. Defined
 * outside the component, it stays the same function across renders.
 */
const handleBack = () => goHome('CommonMainEnterprise');

/**
 * The list of all the company's waybills, with tabs for their state, a filter, and the dispatcher's buttons for each
 * waybill.
 */
export const TransportOrderMain = observer(function TransportOrderMain() {
  const { userStore, authorityStore } = useStore();
  const [status, setStatus] = useState<number | ''>('');
  // Built once, on the first render, in the same shape that `onChange` of the filter bar produces
  // later. The first request is thus already limited to the initial creation dates.
  const [search, setSearch] = useState(() => ({
    carNo: '',
    ...toFilterSelection(sections, getInitialValues(sections)),
  }));
  const [counts, setCounts] = useState<object>({});
  const listRef = useRef<ListHandle>(null);
  // The ref is read when an event arrives, not when the component renders. An event that comes
  // while no list is mounted does nothing.
  const reload = () => listRef.current?._init();

  useBackKey(handleBack);
  // Both events are needed: after a review, `TransportReview` sends this one for the company's
  // decisions and "flist" for those of the cargo owner.
  useDeviceEvent('refrashTransportList', reload);
  useDeviceEvent('flist', reload);

  // The dates and the creator are taken out because the request needs them in another form: as
  // `time1` and `time2`, and as a user ID. What remains in `textFilters` is the plate, goods name
  // and order creator.
  const { creationDates, creator, receiptState = '', ...textFilters } = search;
  const { startTime: time1, endTime: time2 } = toDateTimeRange(creationDates);
  // Only the option "1" limits the list to the user's own waybills. Any other choice sends an
  // empty ID.
  const userId = creator === '1' ? userStore.userBaseInfo.userId : '';
  const params = { ...textFilters, receiptState, userId, time1, time2, status, orderMode: null };
  const canChangeFreight = authorityStore.hasPermission('freight:update');

  // `onChange` replaces the whole search instead of merging into it, so a filter missing from
  // `selection` is no longer applied.
  return (
    <View style={styles.page}>
      <PictureHeader background="bgDiaodu" title="dispatchManagerText" onBack={handleBack} />
      <WaybillStatusTabs listData={counts} status={status} changeStatus={setStatus} />
      <SearchFilterBar
        placeholder="请输入车牌号搜索"
        actionText="搜索"
        title="全部筛选"
        sections={sections}
        onChange={(carNo, selection) => setSearch({ carNo, ...selection })}
      />
      <QVListView
        {...lists.supply.pageWayBillAndStatisticsAll}
        keyProps="transportId"
        ref={listRef}
        params={params}
        onDataReached={({ data }) => setCounts(data ?? {})}
        renderRow={(waybill) => (
          <View style={styles.row}>
            <DispatcherWaybillCard
              waybill={waybill}
              routerFrom="TransportOrderMain"
              canChangeFreight={canChangeFreight}
            />
          </View>
        )}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { paddingHorizontal: px2dp(24), paddingTop: px2dp(20) },
});
