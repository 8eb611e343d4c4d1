/*
 * Draws one card as a row with its name, the labels of its holder and its balance. The handlers
 * decide the role of the row: `onClick` turns it into a checkbox, and `onDelete` adds a delete
 * button. The row keeps no state, so the parent has to update `isSelected` after a tap.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Check, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { holderLabelsOf, type OilSubCard, plateOrCardNumberOf } from './records';

type CardListItemProps = {
  card: OilSubCard;
  /**
   * Replaces the plate or card number. It is also spoken as part of the delete button's label.
   */
  name?: string;
  isSelected?: boolean;
  /**
   * Without it, the row cannot be pressed, shows no check mark and has no checkbox role.
   */
  onClick?: () => void;
  onDelete?: () => void;
};

/** A card to select, or a selected card that can be removed. */
export const CardListItem = ({
  card,
  name = plateOrCardNumberOf(card),
  isSelected,
  onClick,
  onDelete,
}: CardListItemProps) => (
  <Touchable
    accessibilityRole={onClick && 'checkbox'}
    aria-checked={isSelected}
    disabled={!onClick}
    onPress={onClick}
    style={styles.row}
  >
    {onClick ? <Check checked={isSelected} /> : null}
    {onDelete ? (
      <Touchable accessibilityRole="button" accessibilityLabel={`删除 ${name}`} hitSlop={12} onPress={onDelete}>
        <Picture name="iconDeleteRed" />
      </Touchable>
    ) : null}
    <View style={styles.textColumn}>
      <Text numberOfLines={1} style={styles.mainText}>
        {name}
      </Text>
      {holderLabelsOf(card).map((holderLabel, index) => (
        <Text key={index} numberOfLines={1} style={styles.text}>
          {holderLabel}
        </Text>
      ))}
    </View>
    <View style={styles.balance}>
      <Text style={styles.mainText}>{`¥ ${card.balanceMoney ?? ''}`}</Text>
      <Text style={styles.text}>油卡余额</Text>
    </View>
  </Touchable>
);

/**
 * `textColumn` takes the spare width, which pushes the balance to the right edge and limits long
 * names to one line.
 */
const styles = StyleSheet.create({
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(16), padding: px2dp(24) },
  textColumn: { flex: 1 },
  mainText: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: '500', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  balance: { alignItems: 'flex-end' },
});
