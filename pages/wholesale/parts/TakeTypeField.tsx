import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { takeTypes } from '../purchase';

type TakeTypeFieldProps = { selected: number; onSelect: (code: number) => unknown };

/** Lets the user select how the fuel is delivered, and explains what that means for them. */
export const TakeTypeField = ({ selected, onSelect }: TakeTypeFieldProps) => (
  <View style={styles.box}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>配送方式
    </Text>
    <View accessibilityRole="radiogroup" style={styles.chips}>
      {takeTypes.map(({ code, name }) => (
        <Touchable
          key={code}
          accessibilityRole="radio"
          aria-checked={code === selected}
          onPress={() => onSelect(code)}
          style={[styles.chip, code === selected && styles.selectedChip]}
        >
          <Text style={[styles.name, code === selected && styles.selectedName]}>{name}</Text>
        </Touchable>
      ))}
    </View>
    <Text style={styles.note}>{takeTypes.find(({ code }) => code === selected)?.note}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: px2dp(20), paddingVertical: px2dp(28) },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  star: { color: Colors.danger4 },
  chips: { flexDirection: 'row', gap: px2dp(16) },
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    paddingHorizontal: px2dp(16),
    paddingVertical: px2dp(18),
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  selectedChip: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  selectedName: { fontWeight: 'bold', color: Colors.primary4 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
