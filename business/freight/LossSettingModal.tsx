/*
 * Edits the loss terms of one record in a `FormSheet`. The form starts from values taken from
 * `detail`, and later edits go through the sheet's `change` callback, so the record itself isn't
 * modified here. The selected mode decides what is visible: only quantity and percentage show the
 * allowance, the fee and the unit tiles. Terms that the sheet returns pass through
 * `clearUnusedLossTerms` before the caller's `getData` receives them.
 */
import { cleanNumber } from '@/app/utils';
import { FormInput, useUnitLabelGetter, useUnits } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import { FormSheet } from './FormSheet';
import { clearUnusedLossTerms, lossModeCodes, lossModes, type LossTerms } from './losses';
import { formatPriceUnit } from './prices';

type LossSettingModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /** The record whose terms are edited. */
  detail: LossTerms;
  getData: (terms: LossTerms) => unknown;
};

const percentUnit = { code: '%', name: '%' };

/**
 * Returns the message to show, or an empty string if the terms are acceptable. A number is
 * demanded only in quantity and percentage mode. It is checked as text, so a stored 0 becomes "0"
 * and passes, while null, undefined and "" are rejected. The fee isn't checked.
 */
function validateLossTerms({ deductibleMode: mode, deductibleNum }: LossTerms) {
  if ((mode !== lossModeCodes.quantity && mode !== lossModeCodes.percentage) || String(deductibleNum ?? '')) return '';
  return mode === lossModeCodes.quantity ? '请填写免赔量' : '请填写免赔比例';
}

/** Lets the user set the loss allowance, and the charge for each unit lost beyond it. */
export function LossSettingModal({ detail, getData, ...sheetProps }: LossSettingModalProps) {
  const { units, retry } = useUnits();
  const getUnitLabel = useUnitLabelGetter();
  // Empty as long as `units` contains no entry with this name, for example before the list has
  // arrived. It is a string because the unit tiles compare `String(code)` with the stored unit.
  const defaultUnit = String(units.find(({ name }) => name === '吨')?.code ?? '');
  const { deductibleNum, deductibleUnit, lossesAmount, lossesUnit } = detail;
  // Picks the fields one by one, so that other fields of a larger record passed as `detail` don't
  // enter the form. The mode is added separately as a number, because the tiles compare it with
  // `===`; a missing mode or 0 becomes undefined.
  const initialTerms: LossTerms = { deductibleNum, deductibleUnit, lossesAmount, lossesUnit };
  return (
    <FormSheet<LossTerms>
      {...sheetProps}
      title="损耗设置"
      validate={validateLossTerms}
      getData={(terms) => getData(clearUnusedLossTerms(terms))}
      initialValues={{ ...initialTerms, deductibleMode: Number(detail.deductibleMode) || undefined }}
    >
      {(fields, change) => (
        <>
          <OptionTiles
            title="免赔方式"
            isSingleChoice
            options={lossModes}
            isSelected={({ code }) => code === fields.deductibleMode}
            onPress={({ code }) => {
              // Without this check, pressing the selected tile again would erase the number
              // already typed.
              if (code === fields.deductibleMode) return;
              const lossesUnit = fields.lossesUnit || defaultUnit;
              // In quantity mode the allowance and the fee share one unit, and the unit tiles
              // below keep it that way by setting both. In percentage mode only the fee has a
              // selectable unit. Switching from percentage to quantity therefore replaces "%" with
              // the fee's unit.
              const deductibleUnit = code === lossModeCodes.percentage ? percentUnit.code : lossesUnit;
              // The number is cleared, because a quantity in tons makes no sense as a percentage.
              change({ deductibleMode: code, deductibleNum: '', deductibleUnit, lossesUnit });
            }}
          />
          {fields.deductibleMode === lossModeCodes.quantity || fields.deductibleMode === lossModeCodes.percentage ? (
            <>
              <FormInput
                label={fields.deductibleMode === lossModeCodes.percentage ? '免赔比例(%)' : '免赔量'}
                labelWidth={{ width: 100 }}
                keyboardType="decimal-pad"
                value={String(fields.deductibleNum ?? '')}
                onChange={(text) => change({ deductibleNum: cleanNumber(text) })}
                unit={
                  fields.deductibleMode === lossModeCodes.quantity ? getUnitLabel(fields.deductibleUnit) : undefined
                }
                style={{ paddingHorizontal: 16 }}
              />
              <FormInput
                label="损耗费"
                labelWidth={{ width: 100 }}
                keyboardType="decimal-pad"
                value={String(fields.lossesAmount ?? '')}
                onChange={(text) => change({ lossesAmount: cleanNumber(text) })}
                unit={formatPriceUnit(getUnitLabel(fields.lossesUnit))}
                style={{ paddingHorizontal: 16 }}
              />
              <OptionTiles
                title="损耗单位"
                isSingleChoice
                options={units}
                onRetry={retry}
                isSelected={({ code }) => String(code) === fields.lossesUnit}
                onPress={({ code }) =>
                  change({
                    lossesUnit: String(code),
                    ...(fields.deductibleMode === lossModeCodes.quantity && { deductibleUnit: String(code) }),
                  })
                }
              />
            </>
          ) : null}
        </>
      )}
    </FormSheet>
  );
}
