/*
 * Draws one choice of a radio group as a tile with a label and a check mark. The parent owns the
 * choice: a tap only calls `onChange`, and the tile looks selected once `checked` comes back as
 * true.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { CheckMark } from '../components/CashierCheckBox';
import { useCashier } from '../context';
import { themeOf } from '../themes';

type OptionCheckBoxProps = { label: string; checked: boolean; onChange?: () => void; style?: StyleProp<ViewStyle> };

/** A tile to select one of several plans. */
export function OptionCheckBox({ label, checked, onChange, style }: OptionCheckBoxProps) {
  const { accent, tint } = themeOf(useCashier().theme);
  // The order of the styles matters: the theme colours replace the grey of the tile, and the
  // caller's `style` comes last, so it wins over both.
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={checked}
      onPress={onChange}
      style={[styles.tile, checked && { borderColor: accent, backgroundColor: tint }, style]}
    >
      <Text numberOfLines={1} style={[styles.label, checked && { color: accent }]}>
        {label}
      </Text>
      <CheckMark checked={checked} />
    </Touchable>
  );
}

/**
 * The border is always there, in the colour of the background, so selecting a tile recolours it
 * without moving its content.
 */
const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(72),
    paddingHorizontal: px2dp(16),
    borderWidth: px2dp(1),
    borderColor: '#F6F6F8',
    borderRadius: px2dp(12),
    backgroundColor: '#F6F6F8',
  },
  label: { flex: 1, fontSize: px2dp(26), color: '#3D3D3D' },
});
