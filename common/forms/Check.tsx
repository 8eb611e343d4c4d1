import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { screenWidth } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';

type CheckProps = {
  checked?: boolean;
  /** The label for screen readers. Omit it if the row already contains text. */
  label?: string;
  /** Omit it if the surrounding row handles the tap and exposes the checked state to screen readers. */
  onCheck?: (checked: boolean) => unknown;
  disable?: boolean;
  style?: StyleProp<ViewStyle>;
};

const size = screenWidth <= 320 ? 15 : 18;

const createCheckMark = (role: 'checkbox' | 'radio') =>
  function CheckMark({ checked = false, label = '选择', onCheck, disable = false, style }: CheckProps) {
    const pictures = disable ? (['disable', 'disable-checked'] as const) : (['check', 'checked'] as const);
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
        <Picture name={pictures[Number(checked)]} size={size} />
      </Touchable>
    );
  };

/** A round checkbox. The page stores its state. */
export const Check = createCheckMark('checkbox');

/** A radio button, for a single choice among several. The page stores its state. */
export const QVRadio = createCheckMark('radio');

const styles = StyleSheet.create({ mark: { padding: 10 } });
