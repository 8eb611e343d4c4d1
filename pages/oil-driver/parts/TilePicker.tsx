/*
 * Renders a titled panel of tiles that behave like radio buttons. The component is controlled: a
 * tap only reports the value through `onSelect`, and the highlight moves once the caller passes
 * that value back as `selectedValue`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

/**
 * Also serves as the React key, so the values within one picker must differ, even when written as
 * text: 1 and "1" would give the same key.
 */
type TileValue = string | number;
type TilePickerProps = {
  title: string;
  options: readonly { value: TileValue; text: string }[];
  selectedValue?: TileValue;
  onSelect: (value: TileValue) => unknown;
};

/** Lets the user select one of a few options, shown as rows of tiles. */
export const TilePicker = ({ title, options, selectedValue, onSelect }: TilePickerProps) => (
  <View style={styles.panel}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.tiles}>
      {options.map(({ value, text }) => {
        // Strict comparison: a `selectedValue` of "1" does not highlight the option 1. If
        // `selectedValue` is undefined, no tile is highlighted.
        const isSelected = value === selectedValue;
        return (
          <Touchable
            key={value}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(value)}
            style={[styles.tile, isSelected && styles.selected]}
          >
            <Text style={[styles.text, isSelected && styles.selectedText]}>{text}</Text>
          </Touchable>
        );
      })}
    </View>
  </View>
);

/**
 * An unselected tile has a border in its own background colour. Selecting it changes just the
 * colours, so the tiles don't shift.
 */
const styles = StyleSheet.create({
  panel: { padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(20), marginTop: px2dp(24) },
  tile: {
    minWidth: px2dp(140),
    height: px2dp(80),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: px2dp(24),
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(30), color: Colors.text5 },
  selectedText: { color: Colors.primary4, fontWeight: '500' },
});
