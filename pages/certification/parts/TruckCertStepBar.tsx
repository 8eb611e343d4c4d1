/*
 * Draws three captioned steps joined by lines. `getTruckProgress` works out the state of each step
 * and line from the vehicle's record; the code here only turns those states into icons and
 * colours. The current step is also marked for screen readers through `aria-current`.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

import { getTruckProgress, type StepProgress } from '../truckProgress';
import type { VehicleRecord } from '../vehicleRecord';

/**
 * Matched to `steps` by position, so the order must be that of `getTruckProgress`.
 */
const captions = ['车辆认证', '签订合同', '完成入驻'];
const icons: Record<StepProgress, PictureName> = {
  done: 'iconSuccessGreen',
  doing: 'iconWaitYellow',
  failed: 'refuseRed',
  waiting: 'iconTime',
};
const colors: Record<StepProgress, string> = {
  done: '#2CBD26',
  doing: '#EF9730',
  failed: Colors.danger4,
  waiting: '#E6E6E5',
};

/**
 * The line takes the colour of its progress; the current one also gets a slanted stroke at its
 * right end.
 */
const Connector = ({ progress, isCurrent }: { progress: StepProgress; isCurrent: boolean }) => (
  <View style={styles.connector}>
    <View style={[styles.line, { backgroundColor: colors[progress] }]} />
    {isCurrent ? <View style={[styles.currentMarker, { backgroundColor: colors[progress] }]} /> : null}
  </View>
);

/** Shows which steps a vehicle has completed, and which remain before it can operate for a company. */
export function TruckCertStepBar({ currentData }: { currentData: VehicleRecord }) {
  // A connector stands before each step except the first, so step 1 uses `connectors[0]` and step
  // 2 uses `connectors[1]`.
  const { steps, connectors } = getTruckProgress(currentData);
  return (
    <View style={styles.bar}>
      {steps.map((progress, index) => (
        <Fragment key={captions[index]}>
          {index > 0 ? <Connector {...connectors[index - 1]} /> : null}
          <View accessible aria-current={progress === 'doing' ? 'step' : undefined} style={styles.step}>
            <Picture name={icons[progress]} size={px2dp(44)} />
            <Text style={styles.caption}>{captions[index]}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * `connector` is as high as the icons (44), which centres the line on them at 22. The marker's
 * centre is at 14 + 2 = 16, and turning its 18 units by 45 degrees lowers the right end by about
 * 6, so it meets the line like half an arrowhead.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingVertical: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  step: { width: px2dp(150), alignItems: 'center', gap: px2dp(12) },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  connector: { width: px2dp(100), height: px2dp(44), justifyContent: 'center' },
  line: { height: px2dp(4), borderRadius: px2dp(2) },
  currentMarker: {
    position: 'absolute',
    right: 0,
    top: px2dp(14),
    width: px2dp(18),
    height: px2dp(4),
    borderRadius: px2dp(2),
    transform: [{ rotate: '45deg' }],
  },
});
