/*
 * Draws options as rounded buttons that wrap onto further lines, and reports the code of the
 * pressed one. The selection belongs to the parent: a press changes nothing here until a new
 * `value` comes in.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

type OptionCode = string | number;
/**
 * `Value` ties the options, the selected value and the callback to the same type of code.
 */
type ChipsProps<Value extends OptionCode> = {
  options: readonly { code: Value; name: string }[];
  value?: Value;
  onSelect: (code: Value) => void;
};

/** A row of options, one of which is selected. */
export const Chips = <Value extends OptionCode>({ options, value, onSelect }: ChipsProps<Value>) => (
  <View accessibilityRole="radiogroup" style={styles.chips}>
    {options.map(({ code, name }) => {
      // A strict comparison: the code 1 doesn't match the value '1'. Without a `value`, no option
      // is selected.
      const isSelected = code === value;
      return (
        <Touchable
          key={code}
          accessibilityRole="radio"
          accessibilityState={{ checked: isSelected }}
          onPress={() => onSelect(code)}
          style={[styles.chip, isSelected && styles.selected]}
        >
          <Text style={[styles.text, isSelected && styles.selectedText]}>{name}</Text>
        </Touchable>
      );
    })}
  </View>
);

/**
 * An unselected chip has a border in its own fill color, so selecting it changes the colors but
 * not the size. The radius of 34 is half the height of 68, which makes the ends round.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  chip: {
    minWidth: px2dp(156),
    height: px2dp(68),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(34),
    borderWidth: 1,
    borderColor: Colors.fill3,
    backgroundColor: Colors.fill3,
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(28), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
});
