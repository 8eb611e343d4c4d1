/*
 * Shows the stops of one vehicle for a period that starts out as the current month. The period is
 * the state that ties the page together: its dates are the list's parameters and the picker's
 * starting values, and the picker's `search` replaces it. Whether it has a `month` decides if the
 * header shows a month number or two dates.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { TrackTimeRangePicker } from '@/business/tracking';
import { QVListView, Text, Touchable, useStateWithDailyDefault } from '@/common';
import { Picture } from '@/images';

import { ParkingRemindItem } from './parts/ParkingRemindItem';

/**
 * The dates are kept as texts in this format, so the header, the picker and the request share them
 * without conversion.
 */
const dateFormat = 'YYYY-MM-DD';
/**
 * Day.js counts months from 0, hence the added 1. In February of a year without a leap day this
 * gives month 2, a start on the 1st and an end on the 28th.
 */
const getCurrentMonthPeriod = () => ({
  month: dayjs().month() + 1,
  startDate: dayjs().startOf('month').format(dateFormat),
  endDate: dayjs().endOf('month').format(dateFormat),
});

/** Shows when and where a vehicle stopped this month, or in a selected time span. */
export function CarManagerParkingRemind({ route: { params } }: ScreenProps<'CarManagerParkingRemind'>) {
  const { carNo } = params;
  // The function is passed without calling it, so the hook can work out the month when it needs
  // it. A span chosen in the picker is stored without `month`, even if it covers a whole month, so
  // the header then shows its dates.
  const [{ month, startDate, endDate }, setPeriod] = useStateWithDailyDefault<{
    month?: number;
    startDate: string;
    endDate: string;
  }>(getCurrentMonthPeriod);
  // The picker is mounted only while this is true, so each opening starts from the current period.
  const [isShowTimeSelect, setIsShowTimeSelect] = useState(false);
  // Must stay below the hooks, because React needs the same hooks in the same order on each
  // render.
  if (!carNo) return null;
  return (
    <View style={styles.page}>
      <LinearGradient colors={['#F7D9A0', '#D9A860']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.banner}>
        <Picture name="iconSendWhite" size={px2dp(48)} />
        <Text style={styles.plate}>{carNo}</Text>
      </LinearGradient>
      <View style={styles.card}>
        <View style={styles.header}>
          <Text style={styles.title}>提醒事件</Text>
          <Touchable accessibilityRole="button" onPress={() => setIsShowTimeSelect(true)} style={styles.period}>
            {month ? (
              <Text style={styles.periodText}>
                <Text style={styles.month}>{month}</Text>月
              </Text>
            ) : (
              <Text style={styles.periodText}>{`${startDate}~${endDate}`}</Text>
            )}
            <Picture name="iconDownBlack" size={px2dp(24)} />
          </Touchable>
        </View>
        <QVListView
          {...lists.fleet.pageParkingByCarNo}
          params={{ carNo, startDate, endDate }}
          renderRow={(stop) => <ParkingRemindItem carNo={carNo} detail={stop} />}
          emptyText="暂未搜索到相关信息"
        />
      </View>
      {isShowTimeSelect ? (
        <TrackTimeRangePicker
          kind="days"
          startDate={startDate}
          endDate={endDate}
          onClose={() => setIsShowTimeSelect(false)}
          search={(start, end) => setPeriod({ startDate: start, endDate: end })}
        />
      ) : null}
    </View>
  );
}

/**
 * The card's negative margin pulls it up over the banner. Of the banner's height of 180, the card
 * covers 60 and leaves 120 visible.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  banner: {
    height: px2dp(180),
    flexDirection: 'row',
    gap: px2dp(16),
    paddingHorizontal: px2dp(40),
    paddingTop: px2dp(36),
  },
  plate: { fontSize: px2dp(40), lineHeight: px2dp(52), fontWeight: 'bold', color: Colors.text1 },
  card: {
    flex: 1,
    marginTop: -px2dp(60),
    marginHorizontal: px2dp(24),
    borderTopLeftRadius: px2dp(20),
    borderTopRightRadius: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  header: {
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(28),
  },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  period: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  periodText: { fontSize: px2dp(26), color: Colors.text5 },
  month: { fontSize: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
});
