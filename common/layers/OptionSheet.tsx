/*
 * Lists options in a bottom sheet and marks the one whose key equals `selectedKey`. The page owns
 * both the selection and the visibility: a tap first asks it to hide the sheet, then hands it the
 * option, and the tick moves only when a new `selectedKey` comes back.
 */
import { FlatList, PixelRatio, StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { BottomSheet, type BottomSheetProps } from './BottomSheet';

type Key = string | number;

type OptionSheetProps<Option> = Pick<BottomSheetProps, 'visible' | 'onClose' | 'title' | 'height'> & {
  options: readonly Option[];
  /** Returns a row's label. `keyOf` returns the row's unique key. */
  textOf: (option: Option) => string;
  /**
   * Keys must differ even as text, because the list turns them into strings: 1 and '1' would
   * collide there.
   */
  keyOf: (option: Option) => Key;
  selectedKey?: Key | null;
  /** Called with the option that the user taps. The sheet closes itself. */
  onSelect: (option: Option) => unknown;
};

/** A sheet in which the user selects one of several options. The selected option has a tick. */
export function OptionSheet<Option>({
  options,
  textOf,
  keyOf,
  selectedKey,
  onSelect,
  ...sheetProps
}: OptionSheetProps<Option>) {
  // Closing comes first, so `onSelect` may open another layer or page without this sheet being
  // asked to close afterwards.
  function handleSelect(option: Option) {
    sheetProps.onClose();
    return onSelect(option);
  }
  return (
    <BottomSheet {...sheetProps}>
      <FlatList
        data={options}
        keyExtractor={(option) => String(keyOf(option))}
        renderItem={({ item }) => {
          // Strict comparison: a `selectedKey` of '1' does not tick an option with key 1, and null
          // or undefined ticks none.
          const isSelected = keyOf(item) === selectedKey;
          return (
            <Touchable
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => handleSelect(item)}
              style={styles.row}
            >
              <Text style={[styles.text, isSelected && styles.selected]}>{textOf(item)}</Text>
              {isSelected ? <Picture name="iconTickBlue" size={px2dp(36)} /> : null}
            </Touchable>
          );
        }}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: Math.max(44, px2dp(96)),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(26),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1 / PixelRatio.get(),
    borderTopColor: Colors.border1,
  },
  text: { flex: 1, marginRight: px2dp(24), fontSize: px2dp(30), lineHeight: px2dp(42) },
  selected: { color: Colors.primary4 },
});
