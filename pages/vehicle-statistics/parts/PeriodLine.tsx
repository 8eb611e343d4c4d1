/*
 * Prints the covered period as one line of text beside a calendar icon.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import type { Period } from '../trips';

/**
 * An empty day becomes "-" before dayjs sees it, because dayjs would format an empty string as
 * "Invalid Date". A day such as "2024-03-05" becomes "2024年03月05日".
 */
const formatLongDate = (day: string) => (day ? dayjs(day).format('YYYY年MM月DD日') : '-');

/** Shows the period that the statistics cover. */
export const PeriodLine = ({ startTime, endTime }: Period) => (
  <View style={styles.row}>
    <Picture name="base-icon-calendar-fill" size={px2dp(28)} color={Colors.text3} />
    <Text style={styles.text}>
      {`统计时间：${formatLongDate(startTime)} ${startTime && endTime ? '-' : ''} ${formatLongDate(endTime)}`}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { height: px2dp(72), flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
