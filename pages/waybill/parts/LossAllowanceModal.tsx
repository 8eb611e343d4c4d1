/*
 * Edits a private copy of the loss terms in a bottom sheet. The tiles and number fields change
 * only this copy, which is validated again on each render. The parent gets it through `onConfirm`
 * once it has no error. If the chosen mode ignores losses, the fields for the allowance and the
 * loss price are hidden.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { areLossesIgnored, formatPriceUnit, lossModeCodes, type LossTerms } from '@/business/freight';
import { FieldTitle, NumberField } from '@/business/receipt';
import { BottomSheet, Text, useUnitLabelGetter, useUnits } from '@/common';
import { Tiles } from '@/common/picking/Tiles';

import { lossAllowanceModes, toInitialTerms, validateLossTerms, withMode } from './lossTerms';

type LossAllowanceModalProps = {
  visible: boolean;
  terms: LossTerms;
  /**
   * Closing doesn't hand the edited copy to the parent.
   */
  onClose: () => void;
  onConfirm: (terms: LossTerms) => void;
};

/** A sheet for setting how much of the goods may get lost, and the price for any loss beyond that. */
export function LossAllowanceModal({ visible, terms, onClose, onConfirm }: LossAllowanceModalProps) {
  // The codes are turned into strings because the tiles compare them strictly with
  // `deductibleUnit` and `lossesUnit`. A numeric code would never appear selected.
  const units = useUnits().units.map(({ code, name }) => ({ code: String(code), name }));
  const getUnitLabel = useUnitLabelGetter();
  // `terms` is read only on the first render. While the sheet stays mounted, new `terms` don't
  // replace the copy, and hiding the sheet doesn't reset it.
  const [editedTerms, setEditedTerms] = useState(() => toInitialTerms(terms));
  // Keeps the error text away until the first attempt to confirm. It isn't set back, so from then
  // on the text follows each edit and disappears once the terms are valid.
  const [showsError, setShowsError] = useState(false);
  // The allowance and the loss price have separate units. In percentage mode the allowance shows %
  // and offers no unit, while the price keeps its own unit.
  const { deductibleMode, deductibleUnit, lossesUnit } = editedTerms;
  // Merges into the latest copy, so a caller passes only the fields that change.
  const change = (fields: LossTerms) => setEditedTerms((previous) => ({ ...previous, ...fields }));
  const errorMessage = validateLossTerms(editedTerms);

  function submit() {
    setShowsError(true);
    // The tip is needed besides the error text, because that text is rendered only while the
    // allowance fields are visible.
    if (errorMessage) return tip(errorMessage);
    // `onClose` isn't called here, so hiding the sheet after confirming is up to the parent.
    onConfirm(editedTerms);
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title="损耗免赔" height="68%" confirmButton={{ onClick: submit }}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View>
          <FieldTitle title="损耗免赔方式" required />
          <Tiles
            isSingleChoice
            options={lossAllowanceModes}
            isSelected={({ code }) => code === Number(deductibleMode)}
            onPress={({ code }) => setEditedTerms(withMode(editedTerms, code))}
          />
        </View>
        {areLossesIgnored(editedTerms) ? null : (
          <>
            <View style={styles.group}>
              <NumberField
                value={editedTerms.deductibleNum}
                onChange={(deductibleNum) => change({ deductibleNum })}
                placeholder="必填，请输入"
                unit={deductibleMode === lossModeCodes.percentage ? '%' : getUnitLabel(deductibleUnit)}
              />
              {showsError && errorMessage ? <Text style={styles.errorText}>{errorMessage}</Text> : null}
              {deductibleMode === lossModeCodes.quantity ? (
                <Tiles
                  isSingleChoice
                  options={units}
                  isSelected={({ code }) => code === deductibleUnit}
                  onPress={({ code }) => change({ deductibleUnit: code })}
                />
              ) : null}
            </View>
            <View style={styles.group}>
              <FieldTitle title="损耗费" note="(选填)" />
              <NumberField
                value={editedTerms.lossesAmount}
                onChange={(lossesAmount) => change({ lossesAmount })}
                placeholder="选填，请输入"
                unit={formatPriceUnit(getUnitLabel(lossesUnit))}
              />
              <Tiles
                isSingleChoice
                options={units}
                isSelected={({ code }) => code === lossesUnit}
                onPress={({ code }) => change({ lossesUnit: code })}
              />
            </View>
          </>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: px2dp(36), paddingHorizontal: px2dp(32), paddingTop: px2dp(16), paddingBottom: px2dp(40) },
  group: { gap: px2dp(16) },
  errorText: { fontSize: px2dp(24), color: Colors.danger4 },
});
