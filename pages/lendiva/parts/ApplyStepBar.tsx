/*
 * Draws one dot with a label for each application step, coloured by how far the application has
 * come. `stepStatesOf` turns the state into a list that runs parallel to `applicationSteps`, so
 * the two must keep the same length and order.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { applicationSteps, stepStatesOf } from '../driverRecords';

/**
 * The keys are the values that `stepStatesOf` returns for a step.
 */
const stepColors = { done: Colors.success4, refused: Colors.danger3, open: Colors.text2 };

/** Shows the progress of a loan application. */
export function ApplyStepBar({ state }: { state?: { code: string } }) {
  const stepStates = stepStatesOf(state);
  return (
    <View style={styles.row}>
      {applicationSteps.map((label, index) => (
        <View key={label} style={styles.step}>
          {index > 0 && <View style={styles.bar} />}
          <View style={[styles.dot, { backgroundColor: stepColors[stepStates[index]] }]} />
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The bar runs from the previous dot's centre to this one's, so the first step has none. Its top
 * of 8 plus half its height of 4 gives 10, the middle of a dot 20 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: px2dp(16) },
  step: { flex: 1, alignItems: 'center', gap: px2dp(10) },
  bar: {
    position: 'absolute',
    top: px2dp(8),
    right: '50%',
    left: '-50%',
    height: px2dp(4),
    marginHorizontal: px2dp(14),
    backgroundColor: Colors.border1,
  },
  dot: { width: px2dp(20), height: px2dp(20), borderRadius: px2dp(10) },
  label: { fontSize: px2dp(22), color: Colors.text4 },
});
