/*
 * Lists the options as rows in a sheet, with a cancel row below. A tap on an option passes its
 * value to `onClose`; cancelling or dismissing the sheet passes nothing, so the caller can tell
 * the two apart by `undefined`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from './Label';
import { Sheet } from './Sheet';

/**
 * Each option is a pair of value and label. The value is also the row's React key, so it must be
 * unique in the list.
 */
type OptionDialogProps<Value> = { options: [Value, string][]; onClose(value?: Value): void };

/** A sheet that asks the user to choose one of a few options. */
export const OptionDialog = <Value extends string>({ options, onClose }: OptionDialogProps<Value>) => (
  <Sheet onDismiss={() => onClose()}>
    {options.map(([value, label]) => (
      <Pressable key={value} accessibilityRole="button" onPress={() => onClose(value)} style={styles.row}>
        <Label>{label}</Label>
      </Pressable>
    ))}
    <View style={styles.spacer} />
    <Pressable accessibilityRole="button" onPress={() => onClose()} style={[styles.row, styles.lastRow]}>
      <Label style={styles.cancelText}>取消</Label>
    </Pressable>
  </Sheet>
);

/**
 * The cancel row is last, so it drops the dividing line that `row` draws.
 */
const styles = StyleSheet.create({
  row: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  lastRow: { borderBottomWidth: 0 },
  spacer: { height: 8, backgroundColor: Colors.fill4 },
  cancelText: { color: Colors.text4 },
});
