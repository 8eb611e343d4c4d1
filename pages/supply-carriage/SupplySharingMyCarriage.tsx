/*
 * Lists the sources that the company carries, filtered by a status tab, places and a filter panel.
 * All three controls write to the same `filter` object, which is passed to the list as its
 * `params`. The list also reloads when the "refrashMainSourceList" event arrives.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { carriedSourceListProps, PlaceFilterBar } from '@/business/source';
import { HeaderButton, type ListHandle, QVHeader, QVListView, QVTabs, toDateTimeRange, useToday } from '@/common';

import { CarriageSourceItem } from './parts/CarriageSourceItem';

/**
 * `code` is sent as the `status` field of the filter; the empty string stands for all sources.
 */
const tabs = [
  { name: '全部', code: '' },
  { name: '待完成', code: 2 },
  { name: '已完成', code: 1 },
] as const;

/**
 * The keys matter: `enterpriseTy` and `goodsName` go into the list's parameters under these names,
 * while `dates` is converted first.
 */
const filterSections = {
  dates: { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1月'] },
  isForward: {
    title: '状态',
    options: [
      { name: '已转发货源', val: 1 },
      { name: '未转发货源', val: 2 },
    ],
  },
  enterpriseTy: { title: '托运方', placeholder: '请输入托运方名称' },
  goodsName: { title: '货物名称', placeholder: '请输入货物名称' },
} as const;

const StatisticsButton = () => (
  <HeaderButton text="查看统计" icon="iconStatisticsBlue" onClick={() => goTo('CarriageSourceSummary')} />
);

/** The cargo sources whose cargo the user's company transports. */
export function SupplySharingMyCarriage() {
  useToday();
  // Starts from the list's default parameters. `changeFilter` merges into the previous state, so
  // choosing a tab keeps the places and the other filters.
  const [filter, setFilter] = useState(carriedSourceListProps.params);
  const changeFilter = (fields: Partial<typeof filter>) => setFilter((previous) => ({ ...previous, ...fields }));
  const listRef = useRef<ListHandle>(null);
  useDeviceEvent('refrashMainSourceList', () => listRef.current?._init());

  // `params` must come after the spread of `carriedSourceListProps`, or the defaults in it would
  // replace the user's filter.
  return (
    <View style={styles.page}>
      <QVHeader title="我的承运货源" renderRight={StatisticsButton} />
      <QVTabs list={tabs} onChange={({ code: status }) => changeFilter({ status })} />
      <PlaceFilterBar
        sections={filterSections}
        onPlacesChange={changeFilter}
        onFilterChange={({ dates, isForward = '', ...otherFilters }) => {
          // The chosen dates become the two limits `cyTime1` and `cyTime2`. If no state is
          // selected, `isForward` falls back to an empty string, which overwrites a 1 or 2 from an
          // earlier choice in the merged filter.
          const { startTime: cyTime1, endTime: cyTime2 } = toDateTimeRange(dates);
          changeFilter({ ...otherFilters, isForward, cyTime1, cyTime2 });
        }}
      />
      <QVListView
        {...carriedSourceListProps}
        pageSize={5}
        ref={listRef}
        params={filter}
        renderRow={(detail) => <CarriageSourceItem detail={detail} />}
        emptyText="暂未搜索到相关信息"
        style={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  list: { backgroundColor: Colors.fill4 },
});
