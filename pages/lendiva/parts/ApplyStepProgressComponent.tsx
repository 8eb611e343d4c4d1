import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

export const ONE_STEP = '1';
export const TWO_STEP = '2';
const steps = [
  [ONE_STEP, '1.确认信息'],
  [TWO_STEP, '2.视频录制'],
] as const;

const Dots = ({ isBlue }: { isBlue: boolean }) => (
  <Text accessible={false} style={[styles.dots, isBlue && styles.blue]}>
    ·····
  </Text>
);

/** Where a driver is in his application. */
export const ApplyStepProgressComponent = ({ currentStep }: { currentStep: typeof ONE_STEP | typeof TWO_STEP }) => (
  <View style={styles.row}>
    <Dots isBlue={currentStep === ONE_STEP} />
    {steps.map(([step, label]) => {
      const isCurrent = step === currentStep;
      return (
        <View key={step} style={styles.step}>
          <Text aria-current={isCurrent ? 'step' : undefined} style={[styles.label, isCurrent && styles.current]}>
            {label}
          </Text>
          <Dots isBlue={currentStep === TWO_STEP} />
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(14),
    paddingVertical: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: px2dp(14) },
  dots: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text2 },
  blue: { color: Colors.primary4 },
  label: { fontSize: px2dp(28), color: Colors.text3 },
  current: { fontWeight: 'bold', color: Colors.primary4 },
});
