/*
 * Lays two panels over the bottom of the map: one with the expected arrival, both ends of the
 * route and the driver, the other with the list of steps. The data comes in through props, and the
 * first panel shows a dash for missing values. The only state is whether the list is open, which
 * switches its height, its scrolling, the button's text and the arrow. Steps are drawn in the
 * order given and the first is highlighted, so the caller has to pass the newest one first.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp, screenHeight } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { Trajectory, TrajectoryStep } from '../apiTypes';

/**
 * The keys are compared with the platform's state text exactly. The `undefined` in the type
 * reminds callers that other texts have no entry; `StepRow` then uses the order icon.
 */
const stepIcons: Record<string, PictureName | undefined> = {
  已发货: 'iconTransitWhite',
  运输中: 'iconSendWhite',
  已送达: 'iconArrivedWhite',
};

/**
 * `||` replaces an empty name as well as a missing one. A name that is too long for one line is
 * cut off.
 */
const RoutePlace = ({ color, name }: { color: string; name?: string }) => (
  <View style={styles.place}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text numberOfLines={1} style={styles.placeName}>
      {name || '-'}
    </Text>
  </View>
);

const IconText = ({ icon, text }: { icon: PictureName; text?: string }) => (
  <View style={styles.iconText}>
    <Picture name={icon} size={px2dp(28)} />
    <Text style={styles.text}>{text || '-'}</Text>
  </View>
);

/**
 * The two flags are independent: a single step is both newest and last, so it is highlighted and
 * has no line. With three steps, the first is highlighted, the first two have a line below their
 * circle, and the third has none. The line fills the height that the texts leave beside it, so it
 * reaches the next circle even if a description wraps.
 */
const StepRow = ({ step, isNewest, isLast }: { step: TrajectoryStep; isNewest: boolean; isLast: boolean }) => (
  <View style={styles.step}>
    <View style={styles.iconColumn}>
      <View style={[styles.circle, isNewest && styles.newestCircle]}>
        <Picture name={stepIcons[step.state ?? ''] ?? 'iconOrderWhite'} size={px2dp(24)} />
      </View>
      {isLast ? null : <View style={styles.line} />}
    </View>
    <View style={styles.stepTexts}>
      <Text style={[styles.state, isNewest && styles.newestText]}>{step.state}</Text>
      <Text style={styles.note}>{step.desc}</Text>
      <Text style={styles.note}>{step.time}</Text>
    </View>
  </View>
);

type TrajectoryPanelsProps = { trajectory: Trajectory; steps: TrajectoryStep[] };

/**
 * Panels on top of the map. They show the driver, the start and end of the route, and the waybill's steps so far,
 * newest first.
 */
export function TrajectoryPanels({ trajectory, steps }: TrajectoryPanelsProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { arriveTime, startAddress, endAddress, driverName, driverPhone, carNo } = trajectory;
  // While the list is closed, it has a fixed height and can't be scrolled, so steps that don't fit
  // are hidden until the user opens it. The open list has a maximum height instead, so a few steps
  // don't leave empty space, and more than 40% of the screen height has to be scrolled.
  return (
    <View style={styles.panels}>
      <View style={styles.panel}>
        <Text style={styles.arrival}>{`预计送达：${arriveTime || '-'}`}</Text>
        <View style={styles.places}>
          <RoutePlace color="#09C15F" name={startAddress} />
          <View style={styles.connector} />
          <RoutePlace color={Colors.danger4} name={endAddress} />
        </View>
        <View style={styles.driverInfo}>
          <Picture name="avatarDriverYellow" size={px2dp(56)} />
          <Text style={[styles.text, styles.driver]}>{driverName || '-'}</Text>
          <IconText icon="iconPhoneGray" text={driverPhone} />
          <IconText icon="iconTruckSmallGray" text={carNo} />
        </View>
      </View>
      <View style={styles.panel}>
        <ScrollView scrollEnabled={isOpen} style={isOpen ? styles.expanded : styles.collapsed}>
          {steps.map((step, index) => (
            <StepRow key={index} step={step} isNewest={index === 0} isLast={index === steps.length - 1} />
          ))}
        </ScrollView>
        <Touchable accessibilityRole="button" onPress={() => setIsOpen(!isOpen)} style={styles.toggle}>
          <Text style={styles.text}>{isOpen ? '收起详细信息' : '查看完整运输信息'}</Text>
          <Picture name="iconDownBlack" size={px2dp(28)} style={isOpen && styles.rotated} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * `panels` is fixed at the bottom and has no top, so it grows upwards when the list opens. The
 * sizes of `dot` and `connector` belong together: the dot is 14 wide with its centre at 7, and the
 * connector starts at 6 and is 2 wide, so its centre is also at 7. Change them together, or the
 * line no longer meets the dots.
 */
const styles = StyleSheet.create({
  panels: { position: 'absolute', left: 0, right: 0, bottom: px2dp(24), gap: px2dp(16), paddingHorizontal: px2dp(24) },
  panel: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  arrival: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  places: { marginVertical: px2dp(20), padding: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill4 },
  place: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7) },
  placeName: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  connector: { width: px2dp(2), height: px2dp(20), marginLeft: px2dp(6), backgroundColor: Colors.text2 },
  driverInfo: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  iconText: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  text: { fontSize: px2dp(26), color: Colors.text5 },
  driver: { flexShrink: 1 },
  collapsed: { height: px2dp(220) },
  expanded: { maxHeight: screenHeight * 0.4 },
  step: { flexDirection: 'row', gap: px2dp(20) },
  iconColumn: { alignItems: 'center' },
  circle: {
    width: px2dp(44),
    height: px2dp(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(22),
    backgroundColor: '#C9CDCA',
  },
  newestCircle: { backgroundColor: '#09C15F' },
  line: { flex: 1, width: 1, backgroundColor: Colors.text2 },
  stepTexts: { flex: 1, paddingBottom: px2dp(24) },
  state: { fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text3 },
  newestText: { fontWeight: 'bold', color: '#313331' },
  note: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
    paddingTop: px2dp(16),
  },
  rotated: { transform: [{ rotate: '180deg' }] },
});
