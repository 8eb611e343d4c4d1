/*
 * Shows the reports of a date range as a list under a heading with their totals. The search and
 * the kind become the query parameters of the list, and the fuel flag chooses which of two
 * endpoints is used and which totals are shown. The hook useListSummary connects the two halves:
 * its listProps go into the list, and the summary it returns feeds the heading.
 */
import dayjs from 'dayjs';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { type DateRange, QVListView, Text, useListSummary } from '@/common';

import { ReportRow } from './ReportRow';

type FilterValue = string | number;
export type ReportSearch = { dateRange: DateRange; state?: FilterValue; reimbursement?: FilterValue };
type Totals = { moneyTotal?: FilterValue; oilCountTotal?: FilterValue };

/**
 * Each entry pairs an endpoint with the id field that identifies its rows. The two belong
 * together, because fuel records are keyed by costOilId and the others by costVerifyId.
 */
const recordLists = {
  expense: {
    ...lists.expense.pageVerifyRecord,
    keyProps: 'costVerifyId',
  },
  fuel: {
    ...lists.expense.pageCostOilRecord,
    keyProps: 'costOilId',
  },
};
const formatDay = (day: string) => dayjs(day).format('YYYY年MM月DD日');

type ReportRecordsProps = {
  search: ReportSearch;
  isFuelOrUrea: boolean;
  /** The kind of cost to list. By default, all kinds are listed. */
  kind?: string;
  /** Shown at the end of the heading. */
  headingRight?: ReactNode;
};

/** Lists the reports for a range of days, with their totals. */
export function ReportRecords({ search, isFuelOrUrea, kind, headingRight }: ReportRecordsProps) {
  const { summary, listProps } = useListSummary<Totals>();
  // Show dashes until the totals have loaded, because a zero would look like a real total.
  const formatTotal = (total?: FilterValue) => (summary ? (total ?? 0) : '--');
  // The heading passes both days through a Set, so a range of one day is printed once. From
  // 2024-05-01 to 2024-05-03 it reads 2024年05月01日~2024年05月03日.
  const { startTime, endTime } = search.dateRange;
  // The two endpoints receive different values when no filter is chosen. The fallback uses ?? and
  // not ||, so a filter value of 0 is still sent as a filter.
  const noFilter = isFuelOrUrea ? '' : undefined;
  const params = {
    time1: startTime,
    time2: endTime,
    applyState: search.state ?? noFilter,
    whetherReimburse: search.reimbursement ?? noFilter,
    costTypeParentCode: kind,
  };
  return (
    <>
      <View style={styles.heading}>
        <View style={styles.row}>
          <Text style={styles.range}>{[...new Set([startTime, endTime])].map(formatDay).join('~')}</Text>
          {headingRight}
        </View>
        {isFuelOrUrea ? (
          <View style={styles.row}>
            <Text style={styles.total}>{`加注量总计：${formatTotal(summary?.oilCountTotal)}升`}</Text>
            <Text style={styles.total}>{`加注款总计：¥${formatTotal(summary?.moneyTotal)}`}</Text>
          </View>
        ) : (
          <Text style={styles.total}>{`总计：¥${formatTotal(summary?.moneyTotal)}`}</Text>
        )}
      </View>
      <View style={styles.list}>
        <QVListView
          {...recordLists[isFuelOrUrea ? 'fuel' : 'expense']}
          params={params}
          noMoreText=" "
          {...listProps}
          renderRow={(record) => <ReportRow record={record} isFuelOrUrea={isFuelOrUrea} />}
          emptyText="暂时没有上报记录"
          emptyImg="empty01"
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  heading: { gap: px2dp(8), paddingHorizontal: px2dp(24), paddingTop: px2dp(24), paddingBottom: px2dp(4) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  range: { flexShrink: 1, fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  total: { fontSize: px2dp(26), fontVariant: ['tabular-nums'], color: Colors.text4 },
  list: { flex: 1 },
});
