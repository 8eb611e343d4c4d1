/*
 * Shows a unit code by its name and hands the code that the user picks back to the parent. The
 * unit list and the name lookup come from one hook. The choice isn't stored here, so the parent
 * has to pass the new `unit` back in for the label to follow it.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { RetryButton, showOptionPicker, Text, Touchable, useUnits } from '@/common';
import { Picture } from '@/images';

type UnitButtonProps = { prefix?: string; title: string; unit?: string; onChange: (code: string) => unknown };

/** Shows the unit of an amount. Tapping it lets the user select another unit. */
export function UnitButton({ prefix = '', title, unit, onChange }: UnitButtonProps) {
  const { units, unitNameOf, retry } = useUnits();
  // The picker is given the current unit by name, but `onChange` reports a code, converted to a
  // string to match the type of `unit`.
  const openPicker = () => showOptionPicker(title, units, unitNameOf(unit), ({ code }) => onChange(String(code)));
  if (retry) return <RetryButton onRetry={retry} />;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={title}
      disabled={!units.length}
      onPress={openPicker}
      style={styles.button}
    >
      <Text style={styles.text}>{prefix + unitNameOf(unit)}</Text>
      <Picture name="iconBottom" size={px2dp(24)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(8), paddingLeft: px2dp(16) },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
});
