/*
 * Lays out a row of two buttons around a title and passes presses straight to the callbacks it was
 * given. It keeps no state, so what cancel and confirm do is up to the parent, such as
 * `WheelSheet`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Label } from './Label';

/**
 * Kept apart from the callbacks, so that `WheelSheetProps` can take over these texts and colors
 * but declare its own `onConfirm`, which receives the selection.
 */
export type PickerHeaderProps = {
  title?: string;
  cancelText?: string;
  confirmText?: string;
  cancelColor?: string;
  confirmColor?: string;
};
type Actions = { onCancel(): void; onConfirm(): void };

/** The header of a sheet, with a cancel button, a title and a confirm button. */
export const PickerHeader = ({
  title,
  cancelText = '取消',
  confirmText = '确定',
  cancelColor = Colors.text4,
  confirmColor = Colors.primary4,
  onCancel,
  onConfirm,
}: PickerHeaderProps & Actions) => (
  <View style={styles.header}>
    <Pressable accessibilityRole="button" onPress={onCancel} style={styles.button}>
      <Label style={[styles.text, { color: cancelColor }]}>{cancelText}</Label>
    </Pressable>
    <Label numberOfLines={1} style={styles.title}>
      {title}
    </Label>
    <Pressable accessibilityRole="button" onPress={onConfirm} style={[styles.button, styles.confirmButton]}>
      <Label style={[styles.text, styles.confirmText, { color: confirmColor }]}>{confirmText}</Label>
    </Pressable>
  </View>
);

/**
 * The title takes the space left by the buttons. Their shared minimum width keeps it centered as
 * long as neither label needs more room.
 */
const styles = StyleSheet.create({
  header: { height: px2dp(112), flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: px2dp(160), height: px2dp(112), justifyContent: 'center', paddingHorizontal: px2dp(40) },
  confirmButton: { alignItems: 'flex-end' },
  text: { fontSize: px2dp(32) },
  confirmText: { fontWeight: '600' },
  title: { flex: 1, fontSize: px2dp(34), fontWeight: '600', textAlign: 'center' },
});
