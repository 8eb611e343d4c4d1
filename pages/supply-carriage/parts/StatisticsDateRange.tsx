/*
 * Draws the period it gets from its parent and holds no state of its own. The arrows and the date
 * picker build a new period with the helpers from `../periods`, which round to whole days or
 * months, and hand it to `onChange`. The new range appears once the parent passes it back as
 * `period`.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { endsBeforeToday, movePeriod, type Period, type PeriodField, withDate } from '../periods';

type StatisticsDateRangeProps = { period: Period; onChange: (period: Period) => void };

/** A range of days or months. The user can move the whole range, or pick a new start or end. */
export function StatisticsDateRange({ period, onChange }: StatisticsDateRangeProps) {
  const isMonthly = period.type === 'monthrange';
  // Compares the end with the start of today: a range ending on 1 March at 23:59:59 is past on 2
  // March, but not on 1 March. A monthly range that includes the current month ends later than
  // today, so the right arrow is disabled for it.
  const isPast = endsBeforeToday(period);

  async function pickDate(field: PeriodField) {
    // The same format in dayjs notation. The picker's `yyyy-MM-dd` can't be reused here, because
    // dayjs needs capitals for the year and the day of the month.
    const dateFormat = isMonthly ? 'YYYY-MM' : 'YYYY-MM-DD';
    const date = await DataModule.selectDate({
      format: isMonthly ? 'yyyy-MM' : 'yyyy-MM-dd',
      title: '时间选择',
      defaultTime: dayjs(period[field]).format(dateFormat),
      maxTime: dayjs().format(dateFormat),
    });
    // Without a date the period stays as it is. `withDate` replaces just the picked end and keeps
    // the other one.
    if (date) onChange(withDate(period, field, date));
  }
  const renderDate = (field: PeriodField, label: string) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => pickDate(field)}
      style={styles.date}
    >
      <Text style={styles.year}>{dayjs(period[field]).format('YYYY年')}</Text>
      <Text style={styles.boldText}>{dayjs(period[field]).format(isMonthly ? 'MM月' : 'MM月DD日')}</Text>
    </Touchable>
  );
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="更早"
        onPress={() => onChange(movePeriod(period, -1))}
        style={styles.arrow}
      >
        <Picture name="iconLeftBlack" size={px2dp(32)} />
      </Touchable>
      {renderDate('startTime', '开始时间')}
      <Text style={styles.boldText}>-</Text>
      {renderDate('endTime', '结束时间')}
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="更晚"
        disabled={!isPast}
        onPress={() => onChange(movePeriod(period, 1))}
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
  date: { flex: 1, alignItems: 'center', paddingVertical: px2dp(8) },
  year: { fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text3 },
  boldText: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
