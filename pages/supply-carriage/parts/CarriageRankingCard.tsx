import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { showOptionPicker, Text, toDateTimeRange, Touchable, useServerData, useStateForToday } from '@/common';
import { endBeforeStartMessage } from '@/common/filter/ranges';
import { Picture } from '@/images';

import type { PeriodEnd } from '../periods';
import { type RankingRow, rankings } from '../ranking';

import { RankingTable } from './RankingTable';

type Wanted = { groupType: number; time1: string; time2: string };
type CarriageRankingCardProps = {
  load: (wanted: Wanted) => Promise<ServerReply<RankingRow[]>>;
  openMore: () => unknown;
};

const today = () => dayjs().format('YYYY-MM-DD');

const Choice = ({ text, label, onClick }: { text: string; label: string; onClick: () => unknown }) => (
  <Touchable accessibilityRole="button" accessibilityLabel={`${label} ${text}`} onPress={onClick} style={styles.choice}>
    <Text numberOfLines={1} style={styles.choiceText}>
      {text}
    </Text>
    <Picture name="iconDownBlack" size={px2dp(20)} />
  </Touchable>
);

/** A ranking of routes, places or kinds of goods, with the vehicle count and tonnage for each. */
export function CarriageRankingCard({ load, openMore }: CarriageRankingCardProps) {
  const [dates, setDates] = useStateForToday(() => ({ startTime: today(), endTime: today() }));
  const [kind, setKind] = useState(rankings[0]);
  const { startTime: time1, endTime: time2 } = toDateTimeRange(dates);
  const wanted = { groupType: kind.groupType, time1, time2 };
  const answer = useServerData(() => load(wanted), wanted);

  async function pickDay(end: PeriodEnd) {
    const title = '时间选择';
    const day = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title,
      wrapSelectorWheel: true,
      defaultTime: dates[end],
    });
    if (!day) return;
    const changed = { ...dates, [end]: day };
    if (changed.endTime < changed.startTime) return tip(endBeforeStartMessage);
    setDates(changed);
  }
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text style={styles.title}>承运车数/货量统计</Text>
        <Touchable accessibilityRole="button" onPress={openMore} style={styles.more}>
          <Text style={styles.moreText}>查看更多</Text>
          <Picture name="iconRightBlue" size={px2dp(28)} />
        </Touchable>
      </View>
      <View style={styles.line}>
        <Choice label="开始日期" text={dates.startTime.slice(2)} onClick={() => pickDay('startTime')} />
        <Text style={styles.choiceText}>至</Text>
        <Choice label="结束日期" text={dates.endTime.slice(2)} onClick={() => pickDay('endTime')} />
        <View style={styles.kind}>
          <Choice
            label="排名方式"
            text={kind.name}
            onClick={() => showOptionPicker('选择排名方式', rankings, kind.name, setKind)}
          />
        </View>
      </View>
      <RankingTable columns={kind.columns} rows={answer.data} result={answer} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginBottom: px2dp(20) },
  title: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  more: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  moreText: { fontSize: px2dp(28), color: Colors.primary4 },
  choice: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  choiceText: { fontSize: px2dp(24), color: Colors.text5 },
  kind: { flex: 1, alignItems: 'flex-end' },
});
