import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { hasLater, movedPeriod, type Period, type PeriodEnd, withEnd } from '../periods';

type StatisticsDateRangeProps = { period: Period; onChange: (period: Period) => void };

/** A range of days or months. The user can move the whole range, or pick a new start or end. */
export function StatisticsDateRange({ period, onChange }: StatisticsDateRangeProps) {
  const isMonthly = period.type === 'monthrange';
  const isPast = hasLater(period);

  async function pick(end: PeriodEnd) {
    const form = isMonthly ? 'YYYY-MM' : 'YYYY-MM-DD';
    const picked = await DataModule.selectDate({
      format: isMonthly ? 'yyyy-MM' : 'yyyy-MM-dd',
      title: '时间选择',
      defaultTime: dayjs(period[end]).format(form),
      maxTime: dayjs().format(form),
    });
    if (picked) onChange(withEnd(period, end, picked));
  }
  const box = (end: PeriodEnd, label: string) => (
    <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={() => pick(end)} style={styles.box}>
      <Text style={styles.year}>{dayjs(period[end]).format('YYYY年')}</Text>
      <Text style={styles.day}>{dayjs(period[end]).format(isMonthly ? 'MM月' : 'MM月DD日')}</Text>
    </Touchable>
  );
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="更早"
        onPress={() => onChange(movedPeriod(period, -1))}
        style={styles.arrow}
      >
        <Picture name="iconLeftBlack" size={px2dp(32)} />
      </Touchable>
      {box('startTime', '开始时间')}
      <Text style={styles.day}>-</Text>
      {box('endTime', '结束时间')}
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="更晚"
        disabled={!isPast}
        onPress={() => onChange(movedPeriod(period, 1))}
        style={styles.arrow}
      >
        <Picture name={isPast ? 'iconRightBlack' : 'iconRightGray'} size={px2dp(32)} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: px2dp(20) },
  arrow: { width: px2dp(72), height: px2dp(88), alignItems: 'center', justifyContent: 'center' },
  box: { flex: 1, alignItems: 'center', paddingVertical: px2dp(8) },
  year: { fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text3 },
  day: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
