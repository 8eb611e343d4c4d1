/*
 * Draws a row of cards that behaves as a radio group. The component keeps no selection itself: the
 * parent passes `value`, a tap reports the tapped option through `onChange`, and the highlight
 * moves once the parent passes the new value back.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * The value also serves as the React key, so it must be unique among the options.
 */
type Option<Value> = { value: Value; label: string; desc?: string };
type OptionCardsProps<Value> = {
  options: readonly Option<Value>[];
  /**
   * If this is undefined or matches no option, no card is highlighted.
   */
  value?: Value;
  /**
   * Also called when the user taps the card that is already selected, so it should tolerate an
   * unchanged value.
   */
  onChange: (value: Value) => unknown;
};

/** Two or three options next to each other, each with a short explanation. */
export const OptionCards = <Value extends string | number>({ options, value, onChange }: OptionCardsProps<Value>) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {options.map((option) => {
      // Compared strictly, so a value of "1" doesn't select the option 1.
      const isSelected = option.value === value;
      return (
        <Touchable
          key={option.value}
          accessibilityRole="radio"
          accessibilityLabel={option.label}
          aria-checked={isSelected}
          activeOpacity={0.8}
          onPress={() => onChange(option.value)}
          style={[styles.card, isSelected && styles.selected]}
        >
          <Text style={[styles.label, isSelected && styles.selectedLabel]}>{option.label}</Text>
          {option.desc ? <Text style={styles.desc}>{option.desc}</Text> : null}
          {isSelected ? (
            <View style={styles.badge}>
              <Picture name="iconSuccessWhite" size={px2dp(20)} />
            </View>
          ) : null}
        </Touchable>
      );
    })}
  </View>
);

/**
 * Each card has a border even when it isn't selected, in the colour of its background, so that
 * selecting it doesn't shift the layout. `overflow: 'hidden'` cuts the corner badge along the
 * rounded edge of the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px2dp(20) },
  card: {
    flex: 1,
    maxWidth: px2dp(333),
    paddingVertical: px2dp(18),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(12),
    borderWidth: 1,
    borderColor: Colors.fill4,
    backgroundColor: Colors.fill4,
    overflow: 'hidden',
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  label: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  selectedLabel: { color: Colors.primary4 },
  desc: { marginTop: px2dp(4), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: px2dp(40),
    height: px2dp(32),
    borderBottomLeftRadius: px2dp(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primary4,
  },
});
