/*
 * Shows a short ranking for a range of days, with buttons for both dates and for the kind of
 * ranking. These two pieces of state form the request, so a new choice leads to a new load, and
 * the result goes to the table together with the columns of the chosen kind. The caller supplies
 * the load function and the way to the full ranking, which keeps the card independent of whether
 * the company is carrier or publisher.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { showOptionPicker, Text, toDateTimeRange, Touchable, useServerData, useStateWithDailyDefault } from '@/common';
import { endBeforeStartMessage } from '@/common/filter/ranges';
import { Picture } from '@/images';

import type { RankingRequest } from '../apiTypes';
import type { PeriodField } from '../periods';
import { rankingKinds, type RankingRow } from '../ranking';

import { RankingTable } from './RankingTable';

type CarriageRankingCardProps = {
  /**
   * Decides whose statistics are shown. The card adds just the range and the kind.
   */
  load: (request: RankingRequest) => Promise<ServerReply<RankingRow[]>>;
  openFullRanking: () => unknown;
};

/**
 * A function rather than a constant, so that the date is right even if the app stays open past
 * midnight.
 */
const getToday = () => dayjs().format('YYYY-MM-DD');

/**
 * The accessibility label joins purpose and value, as in "结束日期 25-03-08". The visible text alone
 * would not tell the two date buttons apart.
 */
const SelectButton = ({ text, label, onClick }: { text: string; label: string; onClick: () => unknown }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={`${label} ${text}`}
    onPress={onClick}
    style={styles.selectButton}
  >
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    <Picture name="iconDownBlack" size={px2dp(20)} />
  </Touchable>
);

/** A ranking of routes, places or kinds of goods, with the vehicle count and tonnage for each. */
export function CarriageRankingCard({ load, openFullRanking }: CarriageRankingCardProps) {
  // Both ends start as today, so the first ranking covers a single day.
  const [dates, setDates] = useStateWithDailyDefault(() => ({ startTime: getToday(), endTime: getToday() }));
  const [rankingKind, setRankingKind] = useState(rankingKinds[0]);
  // Turns the days into full timestamps: a start of 2025-03-08 becomes "2025-03-08 00:00:00". The
  // state itself keeps plain days, which the picker and the comparison below need.
  const { startTime: time1, endTime: time2 } = toDateTimeRange(dates);
  const filter = { groupType: rankingKind.groupType, time1, time2 };
  const result = useServerData(load, filter);

  // Changes one end of the range and checks it against the other. The state is set only after both
  // checks, so a cancelled or refused choice causes no request.
  async function pickDay(field: PeriodField) {
    const title = '时间选择';
    // The format gives the same shape as getToday(), though the picker writes its pattern in lower
    // case.
    const day = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title,
      wrapSelectorWheel: true,
      defaultTime: dates[field],
    });
    // Nothing was picked, so the old range stays.
    if (!day) return;
    const newDates = { ...dates, [field]: day };
    // Comparing as text works because year, month and day come in this order with fixed widths:
    // "2025-03-07" < "2025-03-08". Equal days pass and give a range of one day.
    if (newDates.endTime < newDates.startTime) return tip(endBeforeStartMessage);
    setDates(newDates);
  }
  // The buttons cut off the century with slice(2), so 2025-03-08 reads 25-03-08 and both dates fit
  // beside the kind of ranking.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.title}>承运车数/货量统计</Text>
        <Touchable accessibilityRole="button" onPress={openFullRanking} style={styles.moreButton}>
          <Text style={styles.moreText}>查看更多</Text>
          <Picture name="iconRightBlue" size={px2dp(28)} />
        </Touchable>
      </View>
      <View style={styles.row}>
        <SelectButton label="开始日期" text={dates.startTime.slice(2)} onClick={() => pickDay('startTime')} />
        <Text style={styles.text}>至</Text>
        <SelectButton label="结束日期" text={dates.endTime.slice(2)} onClick={() => pickDay('endTime')} />
        <View style={styles.rankingKind}>
          <SelectButton
            label="排名方式"
            text={rankingKind.name}
            onClick={() => showOptionPicker('选择排名方式', rankingKinds, rankingKind.name, setRankingKind)}
          />
        </View>
      </View>
      <RankingTable columns={rankingKind.columns} rows={result.data} result={result} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(20) },
  title: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  moreButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  moreText: { fontSize: px2dp(28), color: Colors.primary4 },
  selectButton: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  text: { fontSize: px2dp(24), color: Colors.text5 },
  rankingKind: { flex: 1, alignItems: 'flex-end' },
});
