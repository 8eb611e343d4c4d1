/*
 * Lays out one form row and connects its control to the form. The control receives an
 * `onChangeRule` function, which hands each reported value to `setFieldValue` under the row's
 * name. The error comes back separately, through the form state that the surrounding `Form`
 * provides, so the row must be rendered inside one.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useContext } from 'react';
import { get, useFormState } from 'react-hook-form';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '../base/Text';

import { FormContext } from './FormContext';
import { FormSelect } from './FormSelect';

/**
 * A child must accept `onChangeRule` and call it, or its changes never reach the form.
 */
type Control = ReactElement<{ onChangeRule?: (value: unknown) => void }>;

type FormItemProps = {
  label?: string;
  name: string;
  /** The form's setter. The row always passes `true` for `shouldValidate`. */
  setFieldValue: (name: string, value: unknown, shouldValidate: boolean) => unknown;
  /** Opens a picker. If set, the row shows a `FormSelect` instead of its children. */
  onClick?: () => unknown;
  value?: string;
  placeholder?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A row of a form: its label, the control that edits one field, and the field's error message. */
export function FormItem({ label = 'label', name, setFieldValue, onClick, ...props }: FormItemProps) {
  const { labelWidth } = useContext(FormContext);
  // `get` resolves a path, so a nested name such as 'address.city' finds its error too.
  const error = get(useFormState({ name }).errors, name) as { message?: string } | undefined;
  // This is a new function on each render. `FormSelect` therefore reads it through a ref, and its
  // effect depends on the value instead.
  const onChangeRule = (value: unknown) => void setFieldValue(name, value, true);
  // Drops text and empty children, which can't be cloned with props. `toArray` also gives each
  // element a key, which the `map` below relies on.
  const controls = Children.toArray(props.children).filter((child): child is Control => isValidElement(child));

  return (
    <View style={[styles.row, props.style]}>
      <Text style={[styles.label, { width: labelWidth }]}>{label}</Text>
      <View style={styles.content}>
        <View style={styles.control}>
          {onClick ? (
            <FormSelect
              value={props.value}
              placeholder={props.placeholder}
              onClick={onClick}
              onChangeRule={onChangeRule}
            />
          ) : (
            controls.map((control) => cloneElement(control, { onChangeRule }))
          )}
        </View>
        {error?.message ? (
          <Text accessibilityRole="alert" style={styles.error}>
            {error.message}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The label's line height equals the control's height of 52, so the two line up, and aligning to
 * the start keeps the label there when an error makes the row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: '#fff',
    borderBottomWidth: 1 / PixelRatio.get(),
    borderBottomColor: '#F0EFEF',
  },
  label: { marginRight: 12, fontSize: 15, lineHeight: 52, color: '#444444' },
  content: { flex: 1 },
  control: { height: 52, justifyContent: 'center' },
  error: { paddingBottom: 8, fontSize: 12, color: '#F56C6C' },
});
