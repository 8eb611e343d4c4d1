/*
 * Lets the user change the period of a record list and shows totals below it. The type of `period`
 * selects the mode: a string gives one month button, an object gives a start and an end button.
 * Both lead to `selectPeriod`, which waits for the native date picker and reports a valid choice
 * through `onPeriodChange`. The bar stores only whether the picker is open, so the parent must
 * pass the new period back.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { endBeforeStartMessage } from '@/common/filter/ranges';
import { ToolbarButton } from '@/common/search/ToolbarButton';
import { Picture, type PictureName } from '@/images';

import { getCurrentMonth, type Period } from './records';

/**
 * The caption doubles as the React key, so it must be unique within the totals.
 */
export type Total = readonly [caption: string, amount: string];

type PeriodBarProps = {
  /** A range of days, or a month as "YYYY-MM". */
  period: Period | string;
  onPeriodChange: (period: Period | string) => unknown;
  /**
   * A dayjs format for display only: with "YYYY年M月", "2024-05" is shown as "2024年5月", while
   * `onPeriodChange` still gets the picker's own value.
   */
  monthFormat?: string;
  filterButton?: ReactNode;
  totals?: readonly Total[];
  /**
   * Drawn faintly behind the right end of the totals, and only if there are some.
   */
  picture?: PictureName;
};

const showDatePicker = (format: 'yyyy-MM' | 'yyyy-MM-dd', defaultTime: string) =>
  DataModule.selectDate({
    format,
    title: '时间选择',
    themeColor: Colors.primary4,
    wrapSelectorWheel: true,
    showFocusDateInfo: 0,
    defaultTime,
  });

/** The bar above a list of records, which shows the period and the totals. */
export function PeriodBar({ period, onPeriodChange, monthFormat, filterButton, totals = [], picture }: PeriodBarProps) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  // `field` names the end of the range to change; it is omitted for a month.
  async function selectPeriod(field?: keyof Period) {
    setIsPickerOpen(true);
    try {
      // The `typeof` check also narrows `period` to an object for the code below, where it is
      // indexed and spread.
      if (!field || typeof period === 'string') {
        const month = await showDatePicker('yyyy-MM', getCurrentMonth());
        if (month) onPeriodChange(month);
        return;
      }
      const day = await showDatePicker('yyyy-MM-dd', period[field]);
      // An empty result means that no day was chosen, so the period stays as it is.
      if (!day) return;
      const newPeriod = { ...period, [field]: day };
      // Comparing text works because year, month and day are zero-padded and in that order:
      // "2024-03-09" sorts before "2024-03-10". Equal days pass, giving a range of one day. A
      // reversed range only shows a message, and the old period remains.
      if (newPeriod.endTime < newPeriod.startTime) tip(endBeforeStartMessage);
      else onPeriodChange(newPeriod);
    } finally {
      // Runs after the early returns too, and if the picker fails, so the arrow cannot stay in its
      // open state.
      setIsPickerOpen(false);
    }
  }
  const renderDateButton = (text: string, field: keyof Period) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${field === 'endTime' ? '结束日期' : '开始日期'} ${text}`}
      hitSlop={10}
      onPress={() => selectPeriod(field)}
    >
      <Text style={styles.date}>{text}</Text>
    </Touchable>
  );

  return (
    <LinearGradient colors={['#FFF8EB', '#FFFFFF']} style={styles.band}>
      <View style={styles.row}>
        {typeof period === 'string' ? (
          <ToolbarButton
            text={monthFormat ? dayjs(period).format(monthFormat) : period}
            showsIndicator
            open={isPickerOpen}
            onPress={() => selectPeriod()}
            style={styles.month}
          />
        ) : (
          <>
            {renderDateButton(period.startTime, 'startTime')}
            <Text style={styles.text}>至</Text>
            {renderDateButton(period.endTime, 'endTime')}
            <Picture name={isPickerOpen ? 'iconDownBlue' : 'iconDownGray'} size={px2dp(24)} />
          </>
        )}
        <View style={styles.spacer} />
        {filterButton}
      </View>
      {totals.length ? (
        <View style={[styles.totals, picture ? styles.besidePicture : null]}>
          {picture ? <Picture name={picture} size={px2dp(110)} style={styles.picture} /> : null}
          {totals.map(([caption, amount]) => (
            <View key={caption} style={styles.total}>
              <Text style={styles.text}>{caption}</Text>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
                {amount}
              </Text>
            </View>
          ))}
        </View>
      ) : null}
    </LinearGradient>
  );
}

/**
 * `besidePicture` reserves 120 units on the right for the picture, which is 110 wide and
 * positioned absolutely, so it takes up no room in the row itself. Tabular figures give every
 * digit the same width.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(20) },
  row: { minHeight: px2dp(64), flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  spacer: { flex: 1 },
  month: { marginLeft: 0 },
  date: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  totals: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginTop: px2dp(20) },
  besidePicture: { paddingRight: px2dp(120) },
  picture: { position: 'absolute', right: 0, bottom: 0, opacity: 0.25 },
  total: { flexGrow: 1, flexShrink: 1 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  amount: {
    marginTop: px2dp(4),
    fontSize: px2dp(34),
    lineHeight: px2dp(46),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
  },
});
