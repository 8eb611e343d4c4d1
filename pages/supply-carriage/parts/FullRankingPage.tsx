import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { PlaceFilterBar } from '@/business/source';
import { Text, toDateTimeRange, useServerData, useToday } from '@/common';

import { type RankingRow, wholeRanking } from '../ranking';

import { RankingTable } from './RankingTable';

export type WholeRanking = {
  cyWaybillNumCount?: number;
  weightCount?: number;
  pageInfo?: { list?: RankingRow[] | null } | null;
};

/** Loads all rows as a single page. */
const everything = { pageNo: 1, pageSize: 100_000 };

const sections = {
  carried: { title: '承运日期', ranges: ['今天', '近3天', '近7天', '近1月'], preset: '今天' },
  goodsTypeName: { title: '货物种类', placeholder: '请输入货物名称' },
} as const;

const Total = ({ label, value }: { label: string; value?: number }) => (
  <View style={styles.total}>
    <Text style={styles.value}>{value ?? ' '}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/** Everything that was carried in a date range, by place and goods, with totals. */
export function WholeRankingPage({ load }: { load: (wanted: object) => Promise<ServerReply<WholeRanking>> }) {
  const today = useToday();
  const [wanted, setWanted] = useState({
    startAddress: '',
    endAddress: '',
    goodsTypeName: '',
    startTime: today,
    endTime: today,
  });
  const want = (change: Partial<typeof wanted>) => setWanted((previous) => ({ ...previous, ...change }));
  const { startTime, endTime, ...names } = wanted;
  const { startTime: time1, endTime: time2 } = toDateTimeRange({ startTime, endTime });
  const answer = useServerData(() => load({ ...names, time1, time2, ...everything }), wanted);
  const { data } = answer;

  return (
    <View style={styles.page}>
      <PlaceFilterBar
        sections={sections}
        submitOnReset
        typingAppliesFilter
        onPlacesChange={want}
        onFilterChange={({ carried, goodsTypeName }) => want({ ...carried, goodsTypeName })}
      />
      <View style={styles.totals}>
        <Total label="承运车数合计" value={data?.cyWaybillNumCount} />
        <Total label="承运货量合计(吨)" value={data?.weightCount} />
      </View>
      <ScrollView>
        <RankingTable columns={wholeRanking} rows={data?.pageInfo?.list} result={answer} />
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
