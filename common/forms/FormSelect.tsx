import type { ReactNode } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';
import { Row, RowValue } from '../rows/Row';

type FormSelectRowProps = {
  label?: ReactNode;
  /** Style that sets the width of the label. */
  labelWidth?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  required?: boolean;
  /** The selected option. Its `value` is shown. */
  selected?: { value?: ReactNode } | null;
  placeholder?: string;
  selectedTextColor?: string;
  textStyles?: StyleProp<TextStyle>;
  renderValue?: () => ReactNode;
  iconVisible?: boolean;
  icon?: PictureSource;
  renderRight?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The content of a row that opens a picker, without the touch handling. */
export const FormSelectRow = ({ label = 'label文本', placeholder = '请选择', ...props }: FormSelectRowProps) => {
  const right = props.renderRight?.() ?? (
    <Picture source={props.icon ?? iconAssets.icon_right} size={14} style={styles.icon} />
  );
  return (
    <Row
      label={label}
      labelWidth={props.labelWidth}
      labelStyle={props.labelStyle}
      required={props.required}
      starColor={Colors.danger4}
      right={props.iconVisible === false ? null : right}
      style={[styles.row, props.style]}
    >
      {props.renderValue ? (
        props.renderValue()
      ) : (
        <RowValue
          value={props.selected?.value}
          placeholder={placeholder}
          style={[props.selectedTextColor ? { color: props.selectedTextColor } : null, props.textStyles]}
        />
      )}
    </Row>
  );
};

export type FormSelectProps = FormSelectRowProps & {
  onPress: Action;
  disabled?: boolean;
  /**
   * Set this while the options have failed to load: a tap then requests them again instead of opening an empty list.
   */
  onRetry?: Action;
};

/** A form row that opens a picker or another page. */
export function FormSelect({ onPress, disabled = false, onRetry, ...rowProps }: FormSelectProps) {
  const renderRetry = () => <Text style={styles.retryText}>重新加载</Text>;
  return (
    <Touchable
      accessibilityRole="button"
      disabled={disabled}
      dismissesKeyboard
      onPress={onRetry ? () => void onRetry() : onPress}
    >
      <FormSelectRow {...rowProps} renderRight={onRetry ? renderRetry : rowProps.renderRight} />
    </Touchable>
  );
}

const hairline = 1 / PixelRatio.get();
const styles = StyleSheet.create({
  // On a tablet, a height of 50 is not enough for a long value that wraps to two lines.
  row: { height: Math.max(50, px2dp(84)), marginBottom: hairline, borderBottomColor: '#E6E6E6' },
  icon: { marginLeft: 6 },
  retryText: { marginLeft: 10, fontSize: 13, color: Colors.primary4 },
});
