/*
 * Shows the totals of one customer's shipments in a period, followed by a row for each kind of
 * goods. The sort column and direction are state that goes into the request; the rows are shown in
 * the order received and aren't sorted here. Tapping a row opens the waybills for those goods, and
 * tapping the totals opens them without a goods filter. The customer, period and status come from
 * the route and are passed on to that page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVHeader, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { SortableColumnTitle } from './parts/SortableColumnTitle';
import { StatisticsTotals } from './parts/StatisticsTotals';
import { getStatisticsLabels, type MeasureCode } from './statistics';
import { useOwnerStatistics } from './useOwnerStatistics';

/** Breaks down a customer's shipment statistics by goods, with the vehicle count and tonnage for each. */
export function SipmentStatisticsDetail({ route: { params } }: ScreenProps<'SipmentStatisticsDetail'>) {
  // The route's names are changed to those that the request uses.
  const { startTime: time1, endTime: time2, ownerId, status } = params;
  // 1 sorts by vehicles and 2 by tons, as in the request's `orderBy`.
  const [orderBy, setOrderBy] = useState<MeasureCode>(1);
  // Each column keeps its sort direction while the rows are sorted by the other column.
  const [sortDirections, setSortDirections] = useState<Record<MeasureCode, 1 | 2>>({ 1: 1, 2: 1 });
  // `order` is the direction of the active column only; the direction remembered for the other
  // column isn't sent.
  const requestParams = { time1, time2, isDetail: true, order: sortDirections[orderBy], orderBy, ownerId, status };
  const { data, loading, failed, failureReason, reload } = useOwnerStatistics(requestParams);

  function sortBy(measureCode: MeasureCode) {
    // The direction flips on every tap, also when the tap switches columns. Both columns start at
    // 1 with vehicles active, so a first tap on the tonnage title gives `orderBy` 2 with direction
    // 2. A tap on the vehicle title after that gives `orderBy` 1, also with direction 2.
    setSortDirections({ ...sortDirections, [measureCode]: sortDirections[measureCode] === 1 ? 2 : 1 });
    setOrderBy(measureCode);
  }
  // The waybill page works with plain dates and adds the times itself, so "2026-01-31 23:59:59" is
  // cut to "2026-01-31".
  const openWaybills = (goodsName: string) =>
    goTo('StatisticsWay', { goodsName, startTime: time1.slice(0, 10), endTime: time2.slice(0, 10), ownerId, status });
  // The inactive column gets no direction, although its last one is still stored.
  const renderColumnTitle = (title: string, measureCode: MeasureCode) => (
    <SortableColumnTitle
      title={title}
      direction={measureCode === orderBy ? sortDirections[measureCode] : undefined}
      onClick={() => sortBy(measureCode)}
    />
  );
  const rows = data?.orderInfoVoS;
  // Called only when there are no rows, so rows that are already present stay visible during a
  // reload. Loading is checked before failure, so the spinner wins if both are set.
  function renderEmpty() {
    if (loading) return <Loading />;
    return failed ? (
      <LoadFailed reason={failureReason} onRetry={reload} />
    ) : (
      <Text style={styles.emptyText}>无数据</Text>
    );
  }
  return (
    <View style={styles.page}>
      <QVHeader title={getStatisticsLabels(status).pageTitle} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <StatisticsTotals status={status} totals={data} onClick={() => openWaybills('')} />
        </View>
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={[styles.goods, styles.headerText]}>货物</Text>
            {renderColumnTitle('车数', 1)}
            {renderColumnTitle('货量(吨)', 2)}
            <View style={styles.arrow} />
          </View>
          {rows?.map((row) => (
            <Touchable
              key={row.goodsName}
              accessibilityRole="button"
              onPress={() => openWaybills(row.goodsName)}
              style={styles.row}
            >
              <Text style={styles.goods}>{row.goodsName}</Text>
              <Text style={styles.number}>{row.trip}</Text>
              <Text style={[styles.number, styles.boldText]}>{row.weight}</Text>
              <View style={styles.arrow}>
                <Picture name="iconRightGray02" size={px2dp(22)} />
              </View>
            </Touchable>
          ))}
          {rows?.length ? null : renderEmpty()}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * Spread first in the styles below, so that a style can replace single values, as `emptyText` does
 * with the color.
 */
const textStyle = { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 };
/**
 * `arrow` has a fixed width so that the empty view in the title row takes up as much space as the
 * arrow in a goods row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  card: { ...listCard, padding: px2dp(28) },
  row: {
    minHeight: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  goods: { ...textStyle, width: px2dp(280) },
  headerText: { color: Colors.text3 },
  number: { ...textStyle, flex: 1, textAlign: 'right' },
  boldText: { fontWeight: 'bold', color: Colors.text6 },
  arrow: { width: px2dp(34), alignItems: 'flex-end' },
  emptyText: { ...textStyle, paddingVertical: px2dp(80), color: Colors.text3, textAlign: 'center' },
});
