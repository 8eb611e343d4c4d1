/*
 * Shows the date and time of the device, with hours, minutes and seconds in separate boxes, and
 * renders them again every second.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/** A running clock, so that the station attendant can see that the code is not a photo. */
export function Clock({ style }: { style?: StyleProp<ViewStyle> }) {
  const [now, setNow] = useState(() => dayjs());
  // Each tick reads the clock afresh instead of adding a second, so a late tick causes no lasting
  // error.
  useInterval(() => setNow(dayjs()), 1000);
  // "09:05:30" becomes the parts 09, 05 and 30, and a colon precedes each part but the first. The
  // index can serve as the key because the parts never change places.
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.date}>{now.format('YYYY-MM-DD')}</Text>
      {now
        .format('HH:mm:ss')
        .split(':')
        .map((part, index) => (
          <View key={index} style={styles.row}>
            {index > 0 && <Text style={styles.colon}>:</Text>}
            <Text style={styles.part}>{part}</Text>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  date: { marginRight: px2dp(16), fontSize: px2dp(28), color: Colors.text4 },
  colon: { width: px2dp(20), fontSize: px2dp(28), color: Colors.text4, textAlign: 'center' },
  part: {
    minWidth: px2dp(48),
    paddingVertical: px2dp(4),
    borderRadius: px2dp(6),
    fontSize: px2dp(28),
    fontWeight: '500',
    color: '#FFF',
    textAlign: 'center',
    backgroundColor: Colors.text5,
    overflow: 'hidden',
  },
});
