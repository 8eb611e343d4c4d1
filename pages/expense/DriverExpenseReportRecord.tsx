import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { goBack, goTo, remountAndGoTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { bizComponents, BottomSubmitBar, type DateRange, QVHeader, SearchFilterBar, useToday } from '@/common';

import { completeRange, getLastDaysRange, isFuelOrUreaCost, reimbursementOptions, reviewStateOptions } from './costs';
import { ReportRecords, type ReportSearch } from './parts/ReportRecords';

const tabs = [
  { tab: '今天', type: 1 },
  { tab: '近3天', type: 3 },
  { tab: '近7天', type: 7 },
  { tab: '近15天', type: 15 },
];
const sections = {
  dateRange: { title: '日期', ranges: tabs.map(({ tab }) => tab) },
  state: { title: '状态', options: reviewStateOptions },
  reimbursement: { title: '是否报销', options: reimbursementOptions },
};

/** Returns the tab for exactly this range of days, if there is one. */
const findTab = ({ startTime, endTime }: DateRange) =>
  tabs.find(({ type }) => {
    const range = getLastDaysRange(type);
    return range.startTime === startTime && range.endTime === endTime;
  });

/** Lists what a driver has reported for one kind of cost, with the review states and the total. */
export function DriverExpenseReportRecord({ route }: ScreenProps<'DriverExpenseReportRecord'>) {
  const { pageCode, pageType = isFuelOrUreaCost(pageCode) ? 2 : 1, since = '', isFormOpenBelow } = route.params;
  const isFuelOrUrea = pageType !== 1;
  useToday();
  /** `tabDayCount` is the number of days up to today, if the range was selected with a tab. */
  const [{ tabDayCount, ...filter }, setSearch] = useState<ReportSearch & { tabDayCount?: number }>({
    dateRange: { startTime: since, endTime: '' },
  });
  const dateRange = tabDayCount ? getLastDaysRange(tabDayCount) : completeRange(filter.dateRange);
  const handleBack = () => (isFormOpenBelow ? goBack() : goTo('DriverExpenseTpyeList'));
  useBackKey(handleBack);

  const [formRoute, reportName] = isFuelOrUrea
    ? (['DriverAddOilReport', pageCode === 'ureaCost' ? '尿素上报' : '加油上报'] as const)
    : (['DriverExpenseReport', '费用上报'] as const);
  return (
    <View style={styles.page}>
      <QVHeader title="上报记录" onLeftMenuPress={handleBack} />
      <SearchFilterBar
        title="全部筛选"
        sections={sections}
        submitOnReset
        // Selecting a tab turns the filter off. The selected filter values are kept, and apply again after the next
        // "确定".
        countedSections={tabDayCount ? 'none' : 'requested'}
        onChange={(_, selection) => setSearch(selection)}
        renderBar={(filterButton) => (
          <View style={styles.bar}>
            <bizComponents.HeadTabs
              tabSources={tabs}
              status={findTab(dateRange)?.type}
              changeStatus={(dayCount) => setSearch({ dateRange, tabDayCount: dayCount })}
              style={styles.tabs}
            />
            {filterButton}
          </View>
        )}
      />
      <ReportRecords search={{ ...filter, dateRange }} isFuelOrUrea={isFuelOrUrea} kind={pageCode} />
      <BottomSubmitBar
        title={`+ ${reportName}`}
        onSubmit={() =>
          isFormOpenBelow ? goBack() : remountAndGoTo(formRoute, { routerFrom: 'DriverExpenseReportRecord', pageCode })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingRight: px2dp(24), backgroundColor: Colors.fill1 },
  tabs: { flex: 1, width: 'auto' },
});
