/*
 * Draws one row of an allocation form: the card's label and kind, its holders, its balance and an
 * editable amount. The row keeps no state. The typed amount goes out through `onAmountChange` and
 * comes back as `card.money`, so the parent must store it or the field won't change.
 * `AllocationPage` does this by updating the matching card in its list.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { BoxInput, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { holderLabelsOf, isVehicleCard, type OilSubCard, plateOrCardNumberOf } from './records';

type AllocationCardRowProps = {
  card: OilSubCard;
  /**
   * Gets the text after `_.clearNoNum`, not the raw input.
   */
  onAmountChange: (amount: string) => void;
  /**
   * Without it the row has no delete button, as when `AllocationPage` is opened for one fixed
   * card.
   */
  onDelete?: () => void;
  /** Shows all drivers who use the card, if there are several. */
  onHoldersPress: () => void;
};

/** A card to allocate money to, with a field for the amount. */
export function AllocationCardRow({ card, onAmountChange, onDelete, onHoldersPress }: AllocationCardRowProps) {
  // Only the first holder is named in the row. With three labels, two are left over, so the row
  // adds ' 等3人' (2 + 1) and a press calls `onHoldersPress`. With one label or none, the press is
  // disabled and the button role is dropped.
  const [holderLabel, ...otherHolderLabels] = holderLabelsOf(card);
  // An empty string instead of undefined keeps the input controlled. It also leaves the ¥ sign
  // without its highlight until there is an amount.
  const { cardType, balanceMoney, money = '' } = card;
  // Also part of the accessibility labels, which tell apart the delete buttons and amount fields
  // of different rows.
  const label = plateOrCardNumberOf(card);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        {onDelete ? (
          <Touchable accessibilityRole="button" accessibilityLabel={`删除 ${label}`} hitSlop={10} onPress={onDelete}>
            <Picture name="iconDeleteRed" />
          </Touchable>
        ) : null}
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        {cardType?.name ? (
          <Text style={[styles.kind, isVehicleCard(card) && styles.vehicle]}>{cardType.name}</Text>
        ) : null}
      </View>
      <Touchable
        disabled={!otherHolderLabels.length}
        accessibilityRole={otherHolderLabels.length ? 'button' : undefined}
        onPress={onHoldersPress}
      >
        <Text numberOfLines={1} style={styles.text}>
          {holderLabel}
          {otherHolderLabels.length ? (
            <Text style={styles.highlight}>{` 等${otherHolderLabels.length + 1}人`}</Text>
          ) : null}
        </Text>
      </Touchable>
      <View style={styles.line}>
        <View style={styles.balance}>
          <Text style={styles.text}>油卡余额</Text>
          <Text style={styles.amount}>{`¥${_.formatPrice(balanceMoney ?? 0)}`}</Text>
        </View>
        <View>
          <Text style={styles.text}>拨油金额</Text>
          <BoxInput
            label={<Text style={money ? styles.highlight : styles.text}>¥</Text>}
            accessibilityLabel={`${label} 拨油金额`}
            keyboardType="decimal-pad"
            placeholder="0.00"
            value={money}
            onChangeText={(text) => onAmountChange(_.clearNoNum(text))}
            style={styles.field}
            inputStyle={styles.input}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: px2dp(12), padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  label: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  kind: {
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(36),
    color: Colors.primary4,
    backgroundColor: Colors.primary1,
  },
  vehicle: { color: Colors.warning4, backgroundColor: '#FFF8EB' },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  highlight: { color: Colors.primary4 },
  balance: { flex: 1, alignSelf: 'flex-start' },
  amount: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  field: { width: px2dp(320) },
  // Next to the currency sign.
  input: { textAlign: 'left' },
});
