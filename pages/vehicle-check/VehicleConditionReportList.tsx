/*
 * Shows the submitted vehicle reports in a list that can be searched by plate number and filtered.
 * The menu code in the route decides the role, and the role decides which list is loaded, whether
 * the submitter can be filtered and whether there is a button for a new report. Changes in the
 * filter bar are converted to search parameters and passed to the list. A device event reloads the
 * list after a report.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { GradientAddButton, type ListHandle, QVHeader, QVListView, SearchFilterBar, toDateTimeRange } from '@/common';

import type { CheckFilter } from './apiTypes';
import { enterpriseMenuCode } from './checks';
import { ConditionRecordItem } from './parts/ConditionRecordItem';

const dateSection = { title: '创建日期', ranges: ['今天', '近3天', '近7天', '近1个月'] };
const creatorSection = { title: '提交人', placeholder: '请输入提交人名称' };
const itemsSection = {
  title: '上报项目',
  multiple: true,
  wideOptions: 'half',
  // A function, so that nothing is requested when the module loads. The empty plate number asks
  // for the items without naming a vehicle.
  options: async () => {
    const reply = await api.vehicleConditionReport.vehicleConfigAllList({ carNo: '' });
    // After a failure the result is undefined, which differs from the empty array of a platform
    // without items. The ids are the values, because the search needs ids while the user sees
    // names.
    if (reply.success) return (reply.data ?? []).map(({ id, configName = '' }) => ({ name: configName, val: id }));
  },
} as const;

/**
 * Has the same form as the parameters built in `onChange`: a missing time is null and not an empty
 * text.
 */
const emptySearchParams = { carNo: '', createUserName: '', startTime: null, endTime: null, configIdList: [] };

/** Lists the reports of vehicle checks. Drivers see only their own reports; the company sees all of them. */
export function VehicleConditionReportList({ route }: ScreenProps<'VehicleConditionReportList'>) {
  // Without the company's menu code the page falls back to the driver's view. The report form
  // relies on this when it opens the list: it passes the code for a company and nothing for a
  // driver.
  const fromType = route.params.code === enterpriseMenuCode ? 'enterprise' : 'driver';
  const isDriver = fromType === 'driver';
  const [searchParams, setSearchParams] = useState<CheckFilter>(emptySearchParams);
  const listRef = useRef<ListHandle>(null);
  // The report form sends this event after a successful submission. The ref is null while the list
  // isn't mounted, and then there is nothing to reload.
  useDeviceEvent('refrashList', () => listRef.current?._init());

  return (
    <View style={styles.page}>
      <QVHeader title="车况记录" />
      <SearchFilterBar
        placeholder="输入车牌号"
        title="全部筛选"
        sections={{ created: dateSection, creator: isDriver ? undefined : creatorSection, items: itemsSection }}
        onChange={(carNo, selection) => {
          // An empty start or end becomes null below, so clearing the date filter gives the same
          // parameters as at the start.
          const { startTime, endTime } = toDateTimeRange(selection.created);
          setSearchParams({
            carNo,
            createUserName: selection.creator ?? '',
            startTime: startTime || null,
            endTime: endTime || null,
            configIdList: selection.items,
          });
        }}
      />
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...lists.fleet[isDriver ? 'checksOfDriver' : 'companyChecks']}
          params={searchParams}
          noMoreText=" "
          renderRow={(record) => (
            <ConditionRecordItem
              record={record}
              fromType={fromType}
              onClick={() => goTo('VehicleConditionReportDetails', { id: record.id, item: record })}
            />
          )}
          emptyText="暂未搜索到相关信息"
          emptyImg="empty03"
          // Let the user scroll the last card out from under the button.
          renderFooter={isDriver ? undefined : () => <View style={styles.listFooter} />}
        />
      </View>
      {isDriver ? null : (
        <GradientAddButton
          btnText="车况上报"
          colors={['#4A83F7', '#2B66F6']}
          click={() => goTo('VehicleConditionReport', { fromType })}
          style={styles.button}
        />
      )}
    </View>
  );
}

/**
 * The button's height scales with the screen but never drops below 44: if `px2dp(96)` were 40, it
 * would be 44, and 48 would stay 48.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  listFooter: { height: px2dp(200) },
  button: { height: Math.max(44, px2dp(96)) },
});
