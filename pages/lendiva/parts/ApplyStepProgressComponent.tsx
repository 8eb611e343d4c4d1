/*
 * Draws the two form steps in a row, each with an icon, a label and a trail of dots, and
 * highlights the current one. The component keeps no state: `currentStep` alone decides every icon
 * and colour.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

/**
 * Callers pass these constants as `currentStep`, whose type accepts just these two values.
 */
export const ONE_STEP = '1';
export const TWO_STEP = '2';
/**
 * With `as const` the icon names stay literal types, which `Picture` needs for its `name` if that
 * accepts known names only.
 */
const steps = [
  { step: ONE_STEP, label: '1.确认信息', currentIcon: 'iconIdcardBlue', otherIcon: 'iconIdcardGray' },
  { step: TWO_STEP, label: '2.视频录制', currentIcon: 'iconVideoBlue', otherIcon: 'iconVideoGray' },
] as const;

/**
 * Five dots that serve as decoration, so the group is not marked as an accessible element.
 */
const Dots = ({ isBlue }: { isBlue: boolean }) => (
  <View accessible={false} style={styles.dots}>
    {[0, 1, 2, 3, 4].map((dot) => (
      <Text key={dot} style={[styles.dot, isBlue && styles.blueDot]}>
        ·
      </Text>
    ))}
  </View>
);

/** Shows which step of the application form the driver has reached. */
export const ApplyStepProgressComponent = ({ currentStep }: { currentStep: typeof ONE_STEP | typeof TWO_STEP }) => (
  <View style={styles.row}>
    <Dots isBlue={currentStep === ONE_STEP} />
    {steps.map(({ step, label, currentIcon, otherIcon }) => {
      // Decides the icon, the label style and `aria-current`. The dots do not follow it: on step
      // one the leading dots are blue, and on step two the dots behind both labels are.
      const isCurrent = step === currentStep;
      return (
        <View key={step} style={styles.step}>
          <Picture name={isCurrent ? currentIcon : otherIcon} size={px2dp(36)} />
          <Text aria-current={isCurrent ? 'step' : undefined} style={[styles.label, isCurrent && styles.currentLabel]}>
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
    gap: px2dp(10),
    paddingVertical: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  dots: { flexDirection: 'row' },
  dot: { width: px2dp(18), fontSize: px2dp(32), fontWeight: 'bold', textAlign: 'center', color: Colors.text2 },
  blueDot: { color: Colors.primary4 },
  label: { fontSize: px2dp(28), color: Colors.text3 },
  currentLabel: { fontWeight: 'bold', color: Colors.primary4 },
});
