import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { screenWidth } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';

type CheckProps = {
  checked?: boolean;
  /** What screen readers call it; left away within a row, which has a text. */
  label?: string;
  /** Left away where the row around it takes the tap, and tells screen readers whether it is chosen. */
  onCheck?: (checked: boolean) => unknown;
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
};

const size = screenWidth <= 320 ? 15 : 18;

const mark = (role: 'checkbox' | 'radio') =>
  function Mark({ checked = false, label, onCheck, disable = false, style }: CheckProps) {
    const picture = disable ? (['disable', 'disable-checked'] as const) : (['check', 'checked'] as const);
    return (
      <Touchable
        accessibilityRole={role}
        accessibilityLabel={label}
        aria-hidden={!onCheck}
        aria-checked={checked}
        aria-disabled={disable}
        disabled={disable || !onCheck}
        hitSlop={4}
        onPress={() => onCheck?.(!checked)}
        style={[styles.mark, style]}
      >
        <Picture name={picture[Number(checked)]} size={size} />
      </Touchable>
    );
  };

/** A round check box; the screen keeps its state. */
export const Check = mark('checkbox');

/** The same where only one of several can be chosen. */
export const QVRadio = mark('radio');

const styles = StyleSheet.create({ mark: { padding: 10 } });
