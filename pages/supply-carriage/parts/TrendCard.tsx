/*
 * Shows one sum of money over time as a total and a line chart, with links to the bills and the
 * details. The selected period drives the card: changing it through the tabs or the date range
 * gives `useServerData` a new argument for `load`, and the reply fills both the total and the
 * chart. What is loaded, and where the links lead, comes from the parent, so the same card serves
 * freight and service fees.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  DelayChart,
  LoadFailed,
  QVSubsection,
  Text,
  Touchable,
  useServerData,
  useStateWithDailyDefault,
} from '@/common';
import { LineAreaChart } from '@/common/charts/LineAreaChart';
import { Picture } from '@/images';

import { getLatestPeriod, type Granularity, type Period, type Series, toChartData } from '../periods';

import { StatisticsDateRange } from './StatisticsDateRange';

type TrendCardProps = {
  title: string;
  billsText: string;
  openBills: () => unknown;
  /** Describes the total and its unit. */
  label: string;
  /**
   * The period carries its granularity in `type`, so one function serves both daily and monthly
   * numbers.
   */
  load: (period: Period) => Promise<ServerReply<Series>>;
  openDetails: () => unknown;
  color?: string;
  /** Milliseconds until the chart is rendered, so that the page opens smoothly. */
  delayMs: number;
};

/**
 * The codes are the values of `Granularity`. `as const` keeps them as literal types, so that
 * `setType` accepts them. The first entry matches the initial state of `type`.
 */
const granularities = [
  { name: '日', code: 'daterange' },
  { name: '月', code: 'monthrange' },
] as const;

/** The money that was earned or is owed, per day or month, with its total. */
export function TrendCard({ title, billsText, openBills, label, load, openDetails, color, delayMs }: TrendCardProps) {
  const [type, setType] = useState<Granularity>('daterange');
  // `type` is only used to build the default period. The chart's date format follows
  // `period.type`, so the labels fit the range that is in use.
  const [period, setPeriod] = useStateWithDailyDefault(() => getLatestPeriod(type));
  // A failure replaces the chart only while there is no data. Until data arrives, the total is a
  // space, which keeps the height of its line, and `toChartData` turns the missing series into
  // empty lists.
  const { data, failed, failureReason, reload } = useServerData(load, period);
  return (
    <View>
      <Touchable accessibilityRole="button" onPress={openBills} style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.billsLink}>{billsText}</Text>
        <Picture name="iconRightBlue" size={px2dp(28)} />
      </Touchable>
      <View style={styles.card}>
        <QVSubsection
          list={granularities}
          onClick={({ code }) => {
            setType(code);
            // Drops the chosen range so that the default is used again, now built for the new
            // type. Otherwise a range picked in days would stay a `daterange` after the user
            // switches to months.
            setPeriod(undefined);
          }}
        />
        <StatisticsDateRange period={period} onChange={setPeriod} />
        <View style={styles.row}>
          <Text style={styles.smallText}>{label}</Text>
          <Touchable accessibilityRole="button" onPress={openDetails} style={styles.detailsButton}>
            <Text style={styles.smallText}>查看详情</Text>
            <Picture name="iconRightGray" size={px2dp(28)} />
          </Touchable>
        </View>
        <Text style={styles.total}>{data?.total ?? ' '}</Text>
        {failed && !data ? (
          <LoadFailed reason={failureReason} onRetry={reload} />
        ) : (
          <DelayChart delay={delayMs} height={px2dp(440)}>
            <View style={styles.chart}>
              <LineAreaChart {...toChartData(data, period.type)} color={color} />
            </View>
          </DelayChart>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  title: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  billsLink: { fontSize: px2dp(28), color: Colors.primary4 },
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: px2dp(20) },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  detailsButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  total: {
    fontFamily: 'D-DIN-Bold',
    fontSize: px2dp(56),
    lineHeight: px2dp(72),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  chart: { height: px2dp(440) },
});
