/*
 * Maps option pairs to tappable rows inside a `Sheet`, followed by a cancel row. A row reports its
 * own choice through `onClose`, while the cancel row and a tap on the backdrop call it with
 * nothing.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from './Label';
import { Sheet } from './Sheet';

/**
 * The first item of a pair also serves as the React key, so choices must be unique. The second is
 * the visible text.
 */
type OptionSheetProps<Choice> = { options: [Choice, string][]; onClose(choice?: Choice): void };

/** A sheet that asks the user to choose one of a few options. */
export const OptionSheet = <Choice extends string>({ options, onClose }: OptionSheetProps<Choice>) => (
  <Sheet onDismiss={() => onClose()}>
    {options.map(([choice, text]) => (
      <Pressable key={choice} accessibilityRole="button" onPress={() => onClose(choice)} style={styles.row}>
        <Label>{text}</Label>
      </Pressable>
    ))}
    <View style={styles.gap} />
    <Pressable accessibilityRole="button" onPress={() => onClose()} style={[styles.row, styles.last]}>
      <Label style={styles.cancel}>取消</Label>
    </Pressable>
  </Sheet>
);

/**
 * `last` comes after `row` in the style array, so its zero width removes the border.
 */
const styles = StyleSheet.create({
  row: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  last: { borderBottomWidth: 0 },
  gap: { height: 8, backgroundColor: Colors.fill4 },
  cancel: { color: Colors.text4 },
});
