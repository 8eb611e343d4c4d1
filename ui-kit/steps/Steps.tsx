import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Text } from '@/common/base/Text';
import { Picture } from '@/images';

import { stepsStyles } from './styles';

type StepProps = {
  title?: ReactNode;
  description?: ReactNode;
  /** Renders the content of the step's circle. */
  renderIcon?: () => ReactNode;
  /** By default, derived from the step's position. */
  status?: 'finish' | 'process' | 'wait' | 'error';
};

/** One step. It renders nothing itself, because `Steps` reads its props. */
const Step = (_: StepProps) => null;

type StepsProps = {
  /** The index of the current step; -1 means none. */
  current?: number;
  size?: 's' | 'l';
  styles?: Partial<Record<keyof typeof stepsStyles, StyleProp<ViewStyle & TextStyle>>>;
  children?: ReactNode;
};

const colors = { finish: 'blue', process: 'blue', wait: 'gray', error: 'red' } as const;
const statusAt = (index: number, current: number) =>
  index < current ? 'finish' : index === current ? 'process' : 'wait';

/** Shows steps in a vertical list, such as the history of a record or the steps that are still to be done. */
function StepList({ current = -1, size = 'l', styles = {}, children }: StepsProps) {
  const steps = Children.toArray(children).filter((child): child is ReactElement<StepProps> => isValidElement(child));
  const getStyles = (...names: (keyof typeof stepsStyles)[]) =>
    names.map((name): StyleProp<ViewStyle & TextStyle> => [stepsStyles[name] as TextStyle, styles[name]]);

  return (
    <View>
      {steps.map(({ props: step }, index) => {
        const status = step.status ?? statusAt(index, current);
        const isLast = index === steps.length - 1;
        const tailStyleName = isLast
          ? 'tail_last'
          : status === 'error'
            ? 'tail_error'
            : index < current
              ? 'tail_blue'
              : 'tail_gray';
        return (
          <View key={index} style={layoutStyles.step}>
            <View>
              <View style={getStyles(`head_default_${size}`, `head_${colors[status]}_${size}`)}>
                {step.renderIcon?.() ??
                  (status === 'finish' ? (
                    <Picture
                      name="base-icon-check"
                      size={size === 'l' ? 14 : 10}
                      color={size === 'l' ? '#fff' : undefined}
                    />
                  ) : null)}
              </View>
              <View style={[getStyles(`tail_default_${size}`, tailStyleName), layoutStyles.tail]} />
            </View>
            <View style={[getStyles(`content_${size}`), !isLast && layoutStyles.withSpaceBelow]}>
              <Text style={getStyles(`title_${size}`)}>{step.title}</Text>
              {step.description ? <Text style={getStyles(`description_${size}`)}>{step.description}</Text> : null}
            </View>
          </View>
        );
      })}
    </View>
  );
}
export const Steps = Object.assign(StepList, { Step });

const layoutStyles = StyleSheet.create({
  step: { flexDirection: 'row' },
  withSpaceBelow: { paddingBottom: 14 },
  // The line to the next step grows with the height of the step's text.
  tail: { flexGrow: 1, height: undefined },
});
