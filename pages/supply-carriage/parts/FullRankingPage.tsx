/*
 * Shows a ranking table below two totals, loaded through the `load` function that the caller
 * supplies. The filter bar updates `filter`, from which the request parameters are built on every
 * render. One reply feeds both the totals and the table, and the table also takes its loading
 * state and its retry from that result.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { PlaceFilterBar } from '@/business/source';
import { Text, toDateTimeRange, useServerData, useToday } from '@/common';

import type { FullRanking, FullRankingRequest } from '../apiTypes';
import { fullRankingColumns } from '../ranking';

import { RankingTable } from './RankingTable';

/** Loads all rows as a single page. */
const singlePageParams = { pageNo: 1, pageSize: 100_000 };

/**
 * The preset has to agree with the initial `filter` of the page, which starts with today as both
 * dates.
 */
const sections = {
  dates: { title: '承运日期', ranges: ['今天', '近3天', '近7天', '近1月'], preset: '今天' },
  goodsTypeName: { title: '货物种类', placeholder: '请输入货物名称' },
} as const;

/**
 * The space keeps the height of the line until a number arrives. A total of 0 is still shown,
 * because `??` replaces only null and undefined.
 */
const Total = ({ label, value }: { label: string; value?: number }) => (
  <View style={styles.total}>
    <Text style={styles.value}>{value ?? ' '}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

type FullRankingPageProps = { load: (request: FullRankingRequest) => Promise<ServerReply<FullRanking>> };

/** Everything that was carried in a date range, by place and goods, with totals. */
export function FullRankingPage({ load }: FullRankingPageProps) {
  const today = useToday();
  const [filter, setFilter] = useState({
    startAddress: '',
    endAddress: '',
    goodsTypeName: '',
    startTime: today,
    endTime: today,
  });
  // Merges into the previous filter, because places and the other fields arrive through separate
  // callbacks and must not erase each other.
  const changeFilter = (fields: Partial<typeof filter>) => setFilter((previous) => ({ ...previous, ...fields }));
  // The request calls the range `time1` and `time2`, so the plain dates are taken out here and
  // aren't sent a second time under their own names.
  const { startTime, endTime, ...otherFilters } = filter;
  const { startTime: time1, endTime: time2 } = toDateTimeRange({ startTime, endTime });
  const result = useServerData(load, { ...otherFilters, time1, time2, ...singlePageParams });
  const { data } = result;

  return (
    <View style={styles.page}>
      <PlaceFilterBar
        sections={sections}
        submitOnReset
        typingAppliesFilter
        onPlacesChange={changeFilter}
        onFilterChange={({ dates, goodsTypeName }) => changeFilter({ ...dates, goodsTypeName })}
      />
      <View style={styles.totals}>
        <Total label="承运车数合计" value={data?.cyWaybillNumCount} />
        <Total label="承运货量合计(吨)" value={data?.weightCount} />
      </View>
      <ScrollView>
        <RankingTable columns={fullRankingColumns} rows={data?.pageInfo?.list} result={result} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  totals: { flexDirection: 'row', paddingVertical: px2dp(24), backgroundColor: Colors.fill4 },
  total: { flex: 1, alignItems: 'center' },
  value: {
    fontFamily: 'D-DIN-Bold',
    fontSize: px2dp(44),
    lineHeight: px2dp(60),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  label: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
});
