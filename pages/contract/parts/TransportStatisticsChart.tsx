/*
 * Loads a customer's shipment statistics for a period and shows them as totals plus a pie chart, a
 * table or a bar chart. The chosen measure is part of the request and also picks the field that is
 * drawn, while the chart kind only changes the view of the same rows. The period is turned into a
 * time range for the request and the detail page, whereas the waybill page gets the period itself.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Chart } from '@/app/host/views';
import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { DelayChart, LoadFailed, Loading, QVToolTip, Text, toDateTimeRange, Touchable } from '@/common';
import { Picture } from '@/images';

import type { GoodsStatistics } from '../apiTypes';
import {
  getStatisticsLabels,
  isOtherGoods,
  type MeasureCode,
  measures,
  type Period,
  type StatisticsKind,
  toBarChartOption,
  toPieChartOption,
} from '../statistics';
import { useOwnerStatistics } from '../useOwnerStatistics';

import { type ChartKindCode, ChartKindMenu } from './ChartKindMenu';
import { StatisticsTotals } from './StatisticsTotals';

type TransportStatisticsChartProps = {
  ownerId: string;
  status: StatisticsKind;
  period: Period;
  initialChartKindCode: ChartKindCode;
};

/**
 * `measure` picks both the column title and the row field to print, so the heading and the numbers
 * agree.
 */
type GoodsTableProps = {
  rows?: GoodsStatistics[] | null;
  measure: (typeof measures)[number];
  onOpen: (name: string) => void;
};

/**
 * Rows for which `isOtherGoods` holds cannot be tapped and have no arrow, but the empty arrow box
 * remains so that the numbers line up. Null or missing rows give 无记录. `goodsName` is the React
 * key, so it must be unique among the rows.
 */
const GoodsTable = ({ rows, measure, onOpen }: GoodsTableProps) =>
  rows ? (
    <ScrollView nestedScrollEnabled>
      <View style={styles.row}>
        <Text style={[styles.cell, styles.headerText]}>货物</Text>
        <Text style={[styles.headerText, styles.numberHeader]}>{measure.columnTitle}</Text>
      </View>
      {rows.map((row) => (
        <Touchable
          key={row.goodsName}
          disabled={isOtherGoods(row)}
          accessibilityRole="button"
          onPress={() => onOpen(row.goodsName)}
          style={styles.row}
        >
          <Text style={styles.cell}>{row.goodsName}</Text>
          <Text style={styles.number}>{row[measure.field]}</Text>
          <View style={styles.arrow}>
            {isOtherGoods(row) ? null : <Picture name="iconRightGray02" size={px2dp(22)} />}
          </View>
        </Touchable>
      ))}
    </ScrollView>
  ) : (
    <Text style={styles.emptyText}>无记录</Text>
  );

/** A chart or table of a customer's shipments in a given period, broken down by goods. */
export function TransportStatisticsChart({
  ownerId,
  status,
  period,
  initialChartKindCode,
}: TransportStatisticsChartProps) {
  const [orderBy, setOrderBy] = useState<MeasureCode>(1);
  // The prop sets the first value only; a later change of it does not reach this state unless the
  // component is remounted. Code 1 draws a pie, 2 the table, and any other code bars.
  const [chartKindCode, setChartKindCode] = useState(initialChartKindCode);
  const { startTime: time1, endTime: time2 } = toDateTimeRange(period);
  const requestParams = { time1, time2, isDetail: false, order: 2, orderBy, ownerId, status } as const;
  const { data, loading, failed, failureReason, reload } = useOwnerStatistics(requestParams);

  const labels = getStatisticsLabels(status);
  // Codes count from 1 and the array from 0: code 2 reads `measures[1]`. The entries must
  // therefore stay in the order of their codes, without gaps.
  const measure = measures[orderBy - 1];
  // Undefined while there is no data. The charts then draw an empty array, while the table gives
  // way to a loading sign during a load.
  const rows = data?.orderInfoVoS;
  // Used for the totals and for the table rows, which pass their own goods name. `...period`
  // forwards the dates as received, not as `time1` and `time2`.
  const openWaybills = (goodsName: string) => goTo('StatisticsWay', { goodsName, ...period, ownerId, status });
  const openDetail = () => goTo('SipmentStatisticsDetail', { startTime: time1, endTime: time2, ownerId, status });

  // Failure replaces the chart only when there is no data, so rows that the hook still holds stay
  // visible if a reload fails. Keying `DelayChart` by the chart kind remounts it on a switch, so a
  // pie is not updated into bars.
  return (
    <View style={styles.card}>
      <Picture name={labels.background} width="100%" height={px2dp(260)} style={styles.background} />
      <View style={styles.header}>
        <View style={styles.bar} />
        <Text style={styles.title}>{labels.cardTitle}</Text>
        <QVToolTip width={px2dp(520)} content={`以创建时间汇总承运企业${labels.totalsDescription}`}>
          <Picture name="iconQuestionGray" size={px2dp(32)} />
        </QVToolTip>
      </View>
      <StatisticsTotals status={status} totals={data} onClick={() => openWaybills('')} />
      <View style={styles.controls}>
        <ChartKindMenu code={chartKindCode} onChange={setChartKindCode} />
        <View accessibilityRole="tablist" style={styles.measures}>
          {measures.map(({ code, name }) => (
            <Touchable
              key={code}
              accessibilityRole="tab"
              aria-selected={code === orderBy}
              onPress={() => setOrderBy(code)}
              style={[styles.measure, code === orderBy && styles.selectedMeasure]}
            >
              <Text style={[styles.measureText, code === orderBy && styles.selectedMeasureText]}>{name}</Text>
            </Touchable>
          ))}
        </View>
      </View>
      {failed && !data ? (
        <LoadFailed reason={failureReason} onRetry={reload} />
      ) : (
        <View style={styles.chartArea}>
          {chartKindCode === 2 && loading && !data ? (
            <Loading />
          ) : chartKindCode === 2 ? (
            <GoodsTable rows={rows} measure={measure} onOpen={openWaybills} />
          ) : (
            <DelayChart key={chartKindCode} delay={1000} height={px2dp(400)}>
              <Chart
                option={(chartKindCode === 1 ? toPieChartOption : toBarChartOption)(rows ?? [], measure.field)}
                height={px2dp(440)}
              />
            </DelayChart>
          )}
        </View>
      )}
      <Touchable accessibilityRole="button" onPress={openDetail} style={styles.detailsLink}>
        <Text style={styles.detailsLinkText}>查看详情</Text>
        <Picture name="iconRightBlue" size={px2dp(22)} />
      </Touchable>
    </View>
  );
}

const textStyle = { fontSize: px2dp(28), lineHeight: px2dp(40) };
/**
 * `numberHeader` has a right margin of 34, the width of `arrow`, so the heading ends where the
 * numbers do. `chartArea` has a fixed height, so the card keeps its size when the chart kind
 * changes. `background` is absolute and rendered first, so it lies behind the content.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(28), overflow: 'hidden' },
  background: { position: 'absolute', top: 0, left: 0, right: 0 },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(16) },
  bar: { width: px2dp(6), height: px2dp(28), borderRadius: px2dp(3), backgroundColor: Colors.primary4 },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: px2dp(16),
    marginBottom: px2dp(20),
  },
  measures: { flexDirection: 'row', padding: px2dp(4), borderRadius: px2dp(10), backgroundColor: Colors.fill4 },
  measure: { paddingHorizontal: px2dp(20), paddingVertical: px2dp(8), borderRadius: px2dp(8) },
  selectedMeasure: { backgroundColor: Colors.fill1 },
  measureText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  selectedMeasureText: { fontWeight: 'bold', color: Colors.primary4 },
  chartArea: { height: px2dp(440) },
  row: {
    minHeight: px2dp(80),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  cell: { ...textStyle, flex: 1, color: Colors.text5 },
  headerText: { ...textStyle, color: Colors.text3 },
  numberHeader: { marginRight: px2dp(34) },
  number: { ...textStyle, fontWeight: 'bold', color: Colors.text6 },
  arrow: { width: px2dp(34), alignItems: 'flex-end' },
  emptyText: { ...textStyle, marginTop: px2dp(160), color: Colors.text3, textAlign: 'center' },
  detailsLink: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
    paddingTop: px2dp(20),
  },
  detailsLinkText: { ...textStyle, color: Colors.primary4 },
});
