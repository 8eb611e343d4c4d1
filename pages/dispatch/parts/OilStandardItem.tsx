/*
 * Shows one fuel consumption standard as a card that can be selected, with its conditions as tags.
 * The conditions arrive as one comma-separated string, which conditionsOf turns into a list. The
 * selection itself belongs to the parent, which passes isSelected and is told of taps through
 * onSelect.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { QVRadio, QVTag, Text, Touchable } from '@/common';

import type { OilStandard } from '../apiTypes';

/**
 * Splitting an empty string gives [''], so the filter is what makes missing content an empty list.
 * It also drops gaps: 'a,,b' becomes 'a' and 'b'.
 */
export const conditionsOf = ({ assessmentContent }: OilStandard) =>
  (assessmentContent || '').split(',').filter(Boolean);

/**
 * Both the card and the radio button call onSelect, also when the item is already selected, so the
 * handler must accept repeated calls.
 */
type OilStandardItemProps = { item: OilStandard; isSelected: boolean; onSelect: () => void };

/** One of the fuel consumption standards of a route line. */
export const OilStandardItem = ({ item, isSelected, onSelect }: OilStandardItemProps) => (
  <Touchable onPress={onSelect} style={styles.card}>
    <View style={styles.info}>
      <Text style={styles.label}>
        标准油耗：<Text style={styles.value}>{item.oilConsumption}</Text> 升
      </Text>
      <View style={styles.tags}>
        {conditionsOf(item).map((condition) => (
          <QVTag key={condition} name={condition} />
        ))}
      </View>
    </View>
    <View style={[styles.radio, isSelected && styles.selected]}>
      <QVRadio checked={isSelected} onCheck={onSelect} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: { ...listCard, flexDirection: 'row', overflow: 'hidden' },
  info: { flex: 1, gap: px2dp(12), padding: px2dp(24) },
  label: { fontSize: px2dp(28), lineHeight: px2dp(52), color: Colors.text4 },
  value: { fontSize: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  radio: { width: px2dp(112), alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill3 },
  selected: { backgroundColor: Colors.primary1 },
});
