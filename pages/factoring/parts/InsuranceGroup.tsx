/*
 * Renders one group of insurance types as a collapsible list with a checkbox and an amount field
 * per type. The caller owns the selection, and this component asks for changes by passing updater
 * functions to onChange. It also keeps its own record of typed amounts and lays them over the
 * items before they reach toggleGroup or toggleItem. Typing therefore writes to two places: the
 * local record and the caller's selection.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { cleanRequestedAmount } from '@/app/utils';
import { Collapse, Radio } from '@/business/insurance';
import { BoxInput, Text } from '@/common';
import { Picture } from '@/images';

import {
  type AmountsByTypeId,
  type InsuranceItem,
  insuredAmountOf,
  toggleGroup,
  toggleItem,
  typeIdOf,
} from '../insuranceTypes';

type InsuranceGroupProps = {
  title: string;
  items: readonly InsuranceItem[];
  /**
   * A type is selected when its id is a key here, whatever its amount is, so an emptied amount
   * field does not deselect the type.
   */
  selectedAmounts: AmountsByTypeId;
  /**
   * Takes a function of the previous amounts rather than a finished object, so quick successive
   * edits build on each other instead of overwriting one another.
   */
  onChange: (update: (previous: AmountsByTypeId) => AmountsByTypeId) => unknown;
};

/** The insurance types of one group. The checkbox of the group selects or deselects all of them. */
export function InsuranceGroup({ title, selectedAmounts, onChange, ...props }: InsuranceGroupProps) {
  // Keep the typed amount of a deselected type, because it is easy to deselect a type by mistake.
  const [typedAmounts, setTypedAmounts] = useState<AmountsByTypeId>({});
  // A typed amount replaces the item's own: with an insuredAmount of 100 and 250 typed, the
  // toggles below receive an item with 250. Types that were not edited keep their original amount.
  const items = props.items.map((item) => ({
    ...item,
    insuredAmount: typedAmounts[typeIdOf(item)] ?? item.insuredAmount,
  }));
  // Counts this group's items rather than the keys of selectedAmounts, which can also hold types
  // from elsewhere. With 3 items, 2 selected gives a checked box with the partly chosen icon, and
  // 3 selected gives the default checked icon.
  const selectedCount = items.filter((item) => typeIdOf(item) in selectedAmounts).length;
  // This return has to stay below useState, because React needs the same hooks to run on every
  // render.
  if (!items.length) return null;
  return (
    <Collapse
      renderLeft={() => (
        <Radio
          label={title}
          labelStyle={styles.title}
          checked={selectedCount > 0}
          checkedIcon={selectedCount < items.length ? 'iconPartlyChosenBlue' : undefined}
          onChecked={() => onChange((previous) => toggleGroup(previous, items))}
        />
      )}
    >
      <View style={styles.header}>
        <Text style={styles.caption}>险种类别</Text>
        <Text style={styles.caption}>保障金额(元)</Text>
      </View>
      {items.map((item) => {
        const id = typeIdOf(item);
        return (
          <View key={id} style={styles.row}>
            <Radio
              label={item.insuranceName}
              checked={id in selectedAmounts}
              onChecked={() => onChange((previous) => toggleItem(previous, item))}
            />
            <BoxInput
              accessibilityLabel={`${item.insuranceName}保障金额`}
              editable={id in selectedAmounts}
              value={selectedAmounts[id] ?? insuredAmountOf(item)}
              onChangeText={(text) => {
                // Cleaned once, so both updates below store the same value.
                const changedAmount = { [id]: cleanRequestedAmount(text) };
                setTypedAmounts((previous) => ({ ...previous, ...changedAmount }));
                // The field displays the selected amount first, so without this update the typed
                // text would not appear. It cannot select a type by itself, as the field is
                // editable just for types already selected.
                onChange((previous) => ({ ...previous, ...changedAmount }));
              }}
              keyboardType="decimal-pad"
              placeholder="请输入"
              style={[styles.amount, !(id in selectedAmounts) && styles.disabled]}
              inputStyle={[styles.amountText, !(id in selectedAmounts) && styles.disabledText]}
            />
            <Picture name="icon_edit_gray" size={px2dp(28)} />
          </View>
        );
      })}
    </Collapse>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold' },
  header: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: px2dp(12) },
  caption: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  amount: { width: px2dp(220), height: px2dp(72) },
  amountText: { fontSize: px2dp(28), textAlign: 'right' },
  disabled: { backgroundColor: Colors.fill1 },
  disabledText: { color: Colors.text3 },
});
