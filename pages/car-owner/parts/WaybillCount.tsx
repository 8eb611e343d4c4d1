/*
 * Shows a count of finished waybills, with a vehicle selector and tabs for the period. The
 * component is fully controlled: the plate, count and selected tab come in as props, and taps are
 * only reported through the two callbacks. The parent has to update the props before anything
 * changes on screen.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { plateLabelOf } from '../vehicles';

/**
 * The position in this array is what periodIndex and onSelectPeriod refer to, and it differs from
 * time: index 0 is 本周 with time 3, index 2 is 本年 with time 1. Reordering the entries moves the
 * tabs and changes the meaning of an index that a parent holds. Names must be unique because they
 * serve as React keys.
 */
export const periods = [
  { name: '本周', time: 3 },
  { name: '本月', time: 2 },
  { name: '本年', time: 1 },
];

type WaybillCountProps = {
  /**
   * An empty string stands for all vehicles and is shown as 全部车辆.
   */
  carNo: string;
  /**
   * Undefined is shown as "-", which keeps an unknown count apart from a real 0.
   */
  count?: number;
  /**
   * Zero-based; an index outside periods leaves all tabs unselected.
   */
  periodIndex: number;
  /**
   * Receives the index of the tab, so the parent looks up the matching time in periods. It also
   * runs when the selected tab is tapped again.
   */
  onSelectPeriod: (index: number) => void;
  onVehiclePress: () => void;
};

/** Shows how many waybills the owner's vehicles have finished this week, month or year. */
export const WaybillCount = ({ carNo, count, periodIndex, onSelectPeriod, onVehiclePress }: WaybillCountProps) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Touchable accessibilityRole="button" hitSlop={10} onPress={onVehiclePress} style={styles.vehicle}>
        <View style={styles.dot} />
        <Text style={styles.plate}>{plateLabelOf(carNo)}</Text>
        <Picture name="iconDownGray" size={px2dp(24)} />
      </Touchable>
      <View accessibilityRole="tablist" style={styles.track}>
        {periods.map(({ name }, index) => (
          <Touchable
            key={name}
            accessibilityRole="tab"
            aria-selected={index === periodIndex}
            onPress={() => onSelectPeriod(index)}
            style={[styles.segment, index === periodIndex && styles.selectedSegment]}
          >
            <Text style={[styles.segmentText, index === periodIndex && styles.selectedText]}>{name}</Text>
          </Touchable>
        ))}
      </View>
    </View>
    <Text style={styles.caption}>已完成运单</Text>
    <Text style={styles.unit}>
      <Text style={styles.count}>{count ?? '-'}</Text> 单
    </Text>
  </View>
);

/**
 * The selected styles contain only what differs and must follow the base styles in their arrays to
 * take effect. The count is nested in the unit text, so the figure at size 72 and 单 at size 28
 * flow on one line.
 */
const styles = StyleSheet.create({
  card: { margin: px2dp(24), padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  vehicle: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  dot: { width: px2dp(12), height: px2dp(12), borderRadius: px2dp(6), backgroundColor: '#EF9730' },
  plate: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  track: { flexDirection: 'row', padding: px2dp(4), borderRadius: px2dp(10), backgroundColor: '#F0EFEF' },
  segment: { paddingHorizontal: px2dp(22), paddingVertical: px2dp(10), borderRadius: px2dp(8) },
  selectedSegment: { backgroundColor: Colors.fill1 },
  segmentText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  selectedText: { color: Colors.text6 },
  caption: { marginTop: px2dp(28), fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  unit: { marginTop: px2dp(8), fontSize: px2dp(28), color: Colors.text4 },
  count: { fontSize: px2dp(72), lineHeight: px2dp(96), fontWeight: '600', color: Colors.text6 },
});
