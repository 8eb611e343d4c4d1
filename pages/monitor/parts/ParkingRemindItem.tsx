/*
 * Draws one stop as a step of a timeline, with the icon and a connecting line on the left and the
 * start time, duration and address on the right. The map button passes the plate and the whole
 * stop object to the map page as route parameters. A missing address leaves only its label, and a
 * long one is cut after two lines.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { VehicleStop } from '@/business/tracking/apiTypes';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatParkingPhrase } from '../monitored';

/** One stop in the list, with a button that shows it on the map. */
export const ParkingRemindItem = ({ carNo, detail }: { carNo: string; detail: VehicleStop }) => (
  <View style={styles.row}>
    <View style={styles.timeline}>
      <Picture name="iconStopCoffee" size={px2dp(40)} />
      <View style={styles.line} />
    </View>
    <View style={styles.content}>
      <View style={styles.header}>
        <Picture name="iconTime" size={px2dp(28)} />
        <Text style={styles.time}>{detail.parkingStartDate}</Text>
        <Touchable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => goTo('CarManagerMapViewPoint', { carNo, detail })}
          style={styles.mapButton}
        >
          <Picture name="iconLocationCoffee" size={px2dp(28)} />
          <Text style={styles.mapButtonText}>地图查看</Text>
        </Touchable>
      </View>
      <Text style={styles.text}>{`停车：${formatParkingPhrase(detail.parkingTime)}`}</Text>
      <Text numberOfLines={2} style={styles.text}>{`地点：${detail.address ?? ''}`}</Text>
    </View>
  </View>
);

/**
 * The timeline column is stretched to the height of the text beside it, and `line` fills what the
 * icon leaves free. The space between stops is therefore bottom padding inside `content`: as a
 * margin around the row it would interrupt the line between one stop and the next. In the header,
 * `time` takes the free width and pushes the map button to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: px2dp(28) },
  timeline: { alignItems: 'center' },
  line: { flex: 1, width: 1, marginVertical: px2dp(8), backgroundColor: Colors.border2 },
  content: { flex: 1, marginLeft: px2dp(20), paddingBottom: px2dp(32) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  time: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  mapButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  mapButtonText: { fontSize: px2dp(26), color: '#B98A45' },
  text: { marginTop: px2dp(6), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
