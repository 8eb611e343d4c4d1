/*
 * Renders a checkbox whose checked state comes from its caller or, given a `value` inside a group,
 * from the group's list. The group publishes that list and two update functions through a context.
 * A tap goes from the checkbox to the group, which passes a new array to `usePropsValue`, and the
 * new list flows back down through the context. The checkbox itself keeps no state.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { usePropsValue } from '../layers/usePropsValue';

import { attachPropertiesToComponent } from './attachPropertiesToComponent';

type Value = string | number;
/**
 * What a group shares with its checkboxes. The list is read-only here, so a checkbox can change it
 * only through `check` and `uncheck`.
 */
type Group = { value: readonly Value[]; check(value: Value): void; uncheck(value: Value): void; disabled: boolean };
const CheckBoxGroupContext = createContext<Group | null>(null);

type CheckBoxProps = {
  checked?: boolean;
  onChange?: (checked: boolean) => unknown;
  disabled?: boolean;
  /** The value of this checkbox in its `CheckBox.Group`. */
  value?: Value;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  direction?: 'row' | 'column';
  size?: number;
  color?: string;
};

function CheckBoxButton({ checked = false, onChange, value, label, direction = 'row', ...props }: CheckBoxProps) {
  const { size = 18, color = Colors.primary4 } = props;
  const parentGroup = useContext(CheckBoxGroupContext);
  // Without a `value` there is nothing to look up in the list, so such a checkbox ignores the
  // group around it, including the group's `disabled`.
  const group = value === undefined ? null : parentGroup;
  // In a group, the list decides and the `checked` prop has no effect. The comparison is strict,
  // so 1 and '1' are different values.
  const isChecked = group && value !== undefined ? group.value.includes(value) : checked;
  const disabled = props.disabled || group?.disabled;

  function handlePress() {
    // The group is updated first, then the checkbox's own `onChange` runs, in a group or alone.
    // Both work from the state shown at the last render.
    if (group && value !== undefined) group[isChecked ? 'uncheck' : 'check'](value);
    onChange?.(!isChecked);
  }
  const roundToPixel = (length: number) => PixelRatio.roundToNearestPixel(length);
  // With size 18 and two pixels per unit, the radius of 10.8 becomes 11 and the border of 0.9
  // becomes 1. A radius above half the width makes the ring a full circle.
  const ringStyle = {
    width: roundToPixel(size),
    height: roundToPixel(size),
    borderRadius: roundToPixel(size * 0.6),
    borderWidth: roundToPixel(size * 0.05),
  };
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={8}
      onPress={handlePress}
      style={[styles.box, { flexDirection: direction }, props.containerStyle]}
    >
      {isChecked ? (
        <Picture name="checked" size={roundToPixel(size)} color={color} />
      ) : (
        <View style={[styles.ring, ringStyle]} />
      )}
      {label ? (
        <Text style={[direction === 'row' ? styles.labelBeside : styles.labelBelow, props.labelStyle]}>{label}</Text>
      ) : null}
    </Touchable>
  );
}

type CheckBoxGroupProps = {
  value?: Value[];
  defaultValue?: Value[];
  onChange?: (value: Value[]) => unknown;
  disabled?: boolean;
  children?: ReactNode;
};

function CheckBoxGroup({ value, defaultValue = [], onChange, disabled = false, children }: CheckBoxGroupProps) {
  const [checkedValues, setCheckedValues] = usePropsValue({ value, defaultValue, onChange });
  const group: Group = {
    value: checkedValues,
    check: (addedValue) => setCheckedValues([...checkedValues, addedValue]),
    // Builds a new array and drops every equal item, so a value that is in the list twice is
    // removed completely.
    uncheck: (removedValue) => setCheckedValues(checkedValues.filter((item) => item !== removedValue)),
    disabled,
  };
  return <CheckBoxGroupContext value={group}>{children}</CheckBoxGroupContext>;
}

/** A round checkbox with a label, alone or in a `CheckBox.Group`. */
export const CheckBox = attachPropertiesToComponent(CheckBoxButton, { Group: CheckBoxGroup });

const styles = StyleSheet.create({
  box: { alignItems: 'center', marginRight: 16, marginVertical: 5 },
  ring: { borderColor: '#ccc' },
  labelBeside: { marginLeft: 8 },
  labelBelow: { marginTop: 10 },
});
