/*
 * Lays out a tappable row with a picture, a label on one line, an optional check mark and optional
 * content below. It serves both as a radio option and as a plain button, depending on `isCheck`,
 * and leaves the selected state to the parent.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Image, Text, Touchable } from '@/common';
import type { PictureName } from '@/images';

import { CheckMark } from '../components/CashierCheckBox';

type PayTypeRowProps = {
  /** URL of the picture. */
  icon: string;
  label?: string;
  /** Whether to show a check mark, for rows that can be selected. */
  isCheck?: boolean;
  /**
   * Has no effect without `isCheck`: neither the mark nor the accessibility state is set then.
   */
  checked?: boolean;
  /**
   * Called on every tap, even if the row is already checked or has no check mark, so it is not a
   * toggle.
   */
  onChecked?: () => void;
  checkedIcon?: PictureName;
  style?: StyleProp<ViewStyle>;
  /**
   * Placed below the label but inside the same touchable, so it belongs to the row's tap area.
   */
  children?: ReactNode;
};

/** A row with one payment method. */
export const PayTypeRow = ({ icon, label, isCheck = false, checked = false, onChecked, ...row }: PayTypeRowProps) => (
  <Touchable
    accessibilityRole={isCheck ? 'radio' : 'button'}
    aria-checked={isCheck ? checked : undefined}
    onPress={onChecked}
    style={[styles.row, row.style]}
  >
    <View style={styles.labelRow}>
      <Image source={{ uri: icon }} resizeMode="contain" style={styles.icon} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      {isCheck ? <CheckMark checked={checked} checkedIcon={row.checkedIcon} /> : null}
    </View>
    {row.children}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { paddingVertical: px2dp(28), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#EEE' },
  labelRow: { flexDirection: 'row', alignItems: 'center', minHeight: px2dp(44) },
  icon: { width: px2dp(44), height: px2dp(44) },
  label: { flex: 1, marginHorizontal: px2dp(20), fontSize: px2dp(30), lineHeight: px2dp(42), color: '#222' },
});
