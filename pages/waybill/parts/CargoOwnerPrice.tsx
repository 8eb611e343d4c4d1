/*
 * Shows a price field next to a button for choosing the unit. It keeps no terms of its own: the
 * values come from `terms`, and an edit goes out through `onChange`. The units come from
 * `useUnits`, and as long as that returns a `retry` function, a retry button takes the place of
 * the unit button.
 */
import { StyleSheet, View } from 'react-native';

import { showWheelPicker } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { cleanNumber } from '@/app/utils';
import { RetryButton, Text, TextInput, Touchable, useUnits } from '@/common';
import { Picture } from '@/images';

import type { CargoOwnerTerms } from '../apiTypes';

type PriceTerms = Pick<CargoOwnerTerms, 'freightConsignorPer' | 'freightUnit'>;
/**
 * A change holds just the edited field, so the parent has to merge it into its terms. Replacing
 * them would lose the price when the unit changes, and the other way round.
 */
type CargoOwnerPriceProps = { terms: PriceTerms; onChange: (change: Partial<PriceTerms>) => void };

/** The fields for the price that the cargo owner pays, and for its unit. */
export function CargoOwnerPrice({ terms, onChange }: CargoOwnerPriceProps) {
  const { units, unitNameOf, retry } = useUnits();
  // The wheel shows names while the terms hold a code, so the current code is turned into a name
  // to preselect it. The button is disabled as long as there are no units, so the wheel isn't
  // opened with an empty column.
  const selectUnit = () =>
    void showWheelPicker({
      columns: [units.map(({ name }) => name)],
      selectedTexts: [unitNameOf(terms.freightUnit)],
      // There is one column, so only the first index counts: index 1 means the second unit. It is
      // looked up in the same `units` array that supplied the names, so a later render with
      // another list can't shift it. `freightUnit` is a string, hence the conversion.
      onConfirm: (_, [index]) => onChange({ freightUnit: String(units[index].code) }),
    });
  return (
    <>
      <Text style={styles.label}>
        <Text style={styles.star}>* </Text>
        运费单价（货主）
      </Text>
      <View style={styles.price}>
        <TextInput
          accessibilityLabel="运费单价（货主）"
          value={String(terms.freightConsignorPer)}
          onChangeText={(text) => onChange({ freightConsignorPer: cleanNumber(text) })}
          placeholder="请输入金额"
          keyboardType="decimal-pad"
          style={styles.amount}
        />
        {retry ? (
          <RetryButton onRetry={retry} />
        ) : (
          <Touchable accessibilityRole="button" disabled={!units.length} onPress={selectUnit} style={styles.unitBox}>
            <Text style={styles.unitText}>{`元/${unitNameOf(terms.freightUnit)}`}</Text>
            <Picture name="iconBottom" size={px2dp(24)} />
          </Touchable>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: px2dp(28), fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  star: { color: Colors.danger4 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  amount: { flex: 1, minWidth: 0, height: px2dp(120), fontSize: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  unitBox: {
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill3,
  },
  unitText: { fontSize: px2dp(28), color: Colors.text5 },
});
