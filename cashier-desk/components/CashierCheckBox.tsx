/*
 * Draws a check mark, alone or inside a touch area. Neither form keeps state: the parent passes
 * `checked` and has to change it when `onChecked` fires.
 */
import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * `label` is not drawn; it is only the accessibility name of the touchable version.
 */
type CashierCheckBoxProps = { checked: boolean; label?: string; onChecked?: () => void; checkedIcon?: PictureName };

/** Only the round check mark, for rows that are tapped as a whole. */
export const CheckMark = ({ checked, checkedIcon = 'checked' }: CashierCheckBoxProps) => (
  <Picture name={checked ? checkedIcon : 'check'} size={px2dp(36)} />
);

/**
 * Calls `onChecked` without a value, even if the box is already checked.
 */
export const CashierCheckBox = (props: CashierCheckBoxProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityLabel={props.label}
    aria-checked={props.checked}
    hitSlop={8}
    onPress={props.onChecked}
    style={styles.box}
  >
    <CheckMark {...props} />
  </Touchable>
);

const styles = StyleSheet.create({ box: { padding: px2dp(12) } });
