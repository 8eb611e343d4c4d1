/*
 * Holds the status tab and the search filters as state and merges them into the parameters of the
 * list request. Data flows back too: each list reply carries the counts that the tabs display. The
 * list's refresh first asks the platform to advance waybills, then reloads through the list ref.
 * Unit names are loaded once here and handed to the cards.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  receiptStateOptions,
  type WaybillCounts,
  type WaybillStatusFilter,
  WaybillStatusTabs,
} from '@/business/waybill';
import { getPastMonthRange, type ListHandle, QVListView, SearchFilterBar, toDateTimeRange, useUnits } from '@/common';

import { DriverWaybillCard } from './parts/DriverWaybillCard';

const listSource = {
  ...lists.supply.pageDriverWaybill,
  keyProps: 'transportId',
} as const;

/**
 * The initial value 近1月 must match the initial dates in `search`, or the filter would show a range
 * that the first request doesn't use.
 */
const filterSections = {
  creationDates: { title: '日期', ranges: ['今天', '近3天', '近7天', '近1月'], initialValue: '近1月' },
  receiptState: { title: '回单审核状态', options: receiptStateOptions },
} as const;

/** Lists the driver's own waybills, each with the actions that are available now. */
export function DriverWayOrder() {
  const { unitNameOf } = useUnits();
  const [status, setStatus] = useState<WaybillStatusFilter>('');
  // The function form computes the date range on the first render only. An empty `receiptState` or
  // `carNo` means no filter.
  const [search, setSearch] = useState(() => ({
    ...toDateTimeRange(getPastMonthRange()),
    receiptState: '' as number | '',
    carNo: '',
  }));
  // Undefined until the first list reply arrives.
  const [counts, setCounts] = useState<WaybillCounts>();
  const listRef = useRef<ListHandle>(null);

  /**
   * Asks the platform to check which waybills can proceed automatically. The list shows their new state only after a
   * reload.
   */
  async function updateWaybillStates() {
    const reply = await api.supply.autoCheckTransports();
    if (reply.success) listRef.current?._init();
    else tip('遇到网络错误，请重试');
  }

  // A new search replaces the whole filter object. `receiptState` falls back to an empty text when
  // no option is chosen, and `carNo` comes last so that the typed plate takes precedence over a
  // section field of that name.
  return (
    <View style={styles.page}>
      <WaybillStatusTabs listData={counts} status={status} changeStatus={setStatus} />
      <SearchFilterBar
        placeholder="请输入车牌号搜索"
        actionText="搜索"
        title="全部筛选"
        sections={filterSections}
        onChange={(carNo, { creationDates, receiptState = '', ...otherFields }) =>
          setSearch({
            ...toDateTimeRange(creationDates),
            receiptState: receiptState as number | '',
            ...otherFields,
            carNo,
          })
        }
      />
      <QVListView
        {...listSource}
        ref={listRef}
        params={{ status, ...search }}
        onRefresh={updateWaybillStates}
        onDataReached={({ data }) => setCounts(data as WaybillCounts)}
        renderRow={(waybill) => <DriverWaybillCard waybill={waybill} unitNameOf={unitNameOf} />}
        emptyText="您暂时没有该类运单噢~"
        emptyImg="empty01"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
