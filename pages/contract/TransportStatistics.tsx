import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { config, settings } from '@/app/config';
import { wechat } from '@/app/host';
import { type ScreenProps, tip } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { FilterTime, HeaderButton, QVFilter, QVHeader, QVTag, Text, useToday } from '@/common';
import { Picture } from '@/images';

import { TransportStatisticsChart } from './parts/TransportStatisticsChart';
import { lastDays, longDay, type Period, periods } from './statistics';

const custom = 4;

/** Shares a link to the mini program, where customers can view their shipments themselves. */
async function share() {
  if (!settings.sharePage) return tip('暂不支持分享');
  try {
    await wechat.shareMiniProgram({
      title: store.userStore.enterpriseInfo.entName ?? '',
      miniProgramId: settings.shareMiniProgram,
      type: 0,
      webpageUrl: settings.sharePage,
      thumbImageUrl: `${config.fileUrl}${settings.sharePicture}&x-oss-process=image/resize,h_100`,
      scene: 0,
    });
  } catch {
    // The user closed the share sheet.
  }
}

/** How much a customer has shipped, how much of it has arrived, and how much is still on the road. */
export function TransportStatistics({ route }: ScreenProps<'TransportStatistics'>) {
  const { ownerId } = route.params;
  useToday();
  const [{ days, ...chosen }, setShown] = useState<{ code: number; days: number; period?: Period }>(periods[0]);
  const period = chosen.period ?? lastDays(days);
  const [picked, setPicked] = useState<Period>();
  const [isPicking, setIsPicking] = useState(false);
  const lit = isPicking ? custom : chosen.code;

  function choose(one: (typeof periods)[number]) {
    if (one.code !== custom) return setShown(one);
    setPicked(picked ?? period);
    setIsPicking(true);
  }
  function confirm() {
    if (picked) setShown({ code: custom, days: 0, period: picked });
    setIsPicking(false);
  }
  return (
    <View style={styles.page}>
      <QVHeader
        title="运输统计"
        renderRight={() => <HeaderButton text="分享给客户" icon="iconShareBlue" onClick={share} />}
      />
      <View style={styles.head}>
        <View style={styles.tags}>
          {periods.map((other) => (
            <QVTag
              key={other.code}
              name={other.name}
              type={other.code === lit ? 'blue' : 'transparent'}
              size="small"
              onPress={() => choose(other)}
              style={styles.tag}
            />
          ))}
        </View>
        <View style={styles.period}>
          <Picture name="base-icon-calendar-fill" size={px2dp(28)} color={Colors.text3} />
          <Text style={styles.days}>{`统计时间：${longDay(period.startTime)} - ${longDay(period.endTime)}`}</Text>
        </View>
      </View>
      {ownerId ? (
        <ScrollView contentContainerStyle={styles.content}>
          <TransportStatisticsChart ownerId={ownerId} status="" period={period} firstKind={1} />
          <TransportStatisticsChart ownerId={ownerId} status={1} period={period} firstKind={2} />
          <TransportStatisticsChart ownerId={ownerId} status={2} period={period} firstKind={3} />
        </ScrollView>
      ) : null}
      <QVFilter
        visible={isPicking}
        changeVisible={() => setIsPicking(false)}
        title="统计时间"
        isBtn={false}
        renderRight={() => <HeaderButton text="确定" onClick={confirm} />}
      >
        <FilterTime
          title="起止日期"
          {...picked}
          onChange={(name, value) => setPicked((previous) => previous && { ...previous, [name]: value })}
        />
      </QVFilter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: { gap: px2dp(20), padding: px2dp(24), backgroundColor: Colors.fill1 },
  tags: { flexDirection: 'row', gap: px2dp(16) },
  tag: { flex: 1, height: px2dp(60), justifyContent: 'center' },
  period: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  days: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  content: { paddingBottom: px2dp(40) },
});
