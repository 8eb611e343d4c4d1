import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVHeader, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { SortableColumnTitle } from './parts/SortableColumnTitle';
import { StatisticsTotals } from './parts/StatisticsTotals';
import { type Measure, wordsOf } from './statistics';
import { useOwnerStatistics } from './useOwnerStatistics';

/** Breaks down a customer's shipment statistics by goods, with the vehicle count and tonnage for each. */
export function SipmentStatisticsDetail({ route: { params } }: ScreenProps<'SipmentStatisticsDetail'>) {
  const { startTime: time1, endTime: time2, ownerId, status } = params;
  const [orderBy, setOrderBy] = useState<Measure>(1);
  // Each column keeps its sort direction while the rows are sorted by the other column.
  const [directions, setDirections] = useState<Record<Measure, 1 | 2>>({ 1: 1, 2: 1 });
  const asked = { time1, time2, isDetail: true, order: directions[orderBy], orderBy, ownerId, status };
  const { data, loading, failed, failureReason, reload } = useOwnerStatistics(asked);

  function sort(measure: Measure) {
    setDirections({ ...directions, [measure]: directions[measure] === 1 ? 2 : 1 });
    setOrderBy(measure);
  }
  const open = (goodsName: string) =>
    goTo('StatisticsWay', { goodsName, startTime: time1.slice(0, 10), endTime: time2.slice(0, 10), ownerId, status });
  const column = (title: string, measure: Measure) => (
    <SortableColumnTitle
      title={title}
      direction={measure === orderBy ? directions[measure] : undefined}
      onClick={() => sort(measure)}
    />
  );
  const rows = data?.orderInfoVoS;
  function none() {
    if (loading) return <Loading />;
    return failed ? <LoadFailed reason={failureReason} onRetry={reload} /> : <Text style={styles.none}>无数据</Text>;
  }
  return (
    <View style={styles.page}>
      <QVHeader title={wordsOf(status).page} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <StatisticsTotals status={status} totals={data} onClick={() => open('')} />
        </View>
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={[styles.goods, styles.head]}>货物</Text>
            {column('车数', 1)}
            {column('货量(吨)', 2)}
            <View style={styles.arrow} />
          </View>
          {rows?.map((row) => (
            <Touchable
              key={row.goodsName}
              accessibilityRole="button"
              onPress={() => open(row.goodsName)}
              style={styles.row}
            >
              <Text style={styles.goods}>{row.goodsName}</Text>
              <Text style={styles.figure}>{row.trip}</Text>
              <Text style={[styles.figure, styles.bold]}>{row.weight}</Text>
              <View style={styles.arrow}>
                <Picture name="iconRightGray02" size={px2dp(22)} />
              </View>
            </Touchable>
          ))}
          {rows?.length ? null : none()}
        </View>
      </ScrollView>
    </View>
  );
}

const text = { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 };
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
  goods: { ...text, width: px2dp(280) },
  head: { color: Colors.text3 },
  figure: { ...text, flex: 1, textAlign: 'right' },
  bold: { fontWeight: 'bold', color: Colors.text6 },
  arrow: { width: px2dp(34), alignItems: 'flex-end' },
  none: { ...text, paddingVertical: px2dp(80), color: Colors.text3, textAlign: 'center' },
});
