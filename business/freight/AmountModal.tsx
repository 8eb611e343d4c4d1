import { tip } from '@/app/navigation';
import { cleanNumber } from '@/app/utils';
import { FormInput, useUnits } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';

import { FormSheet } from './FormSheet';

type AmountFields = { weight: string; unit?: string };

type AmountModalProps = {
  visible: boolean;
  changeVisible: () => void;
  getData: (amount: AmountFields) => unknown;
  title: string;
  weight?: number | string | null;
  unit?: string;
  /** Whether the amount is a price per unit. */
  isPrice?: boolean;
  /** Whether the unit is fixed, because vehicles have already been dispatched for part of the amount. */
  isUnitFixed?: boolean;
};

/** A sheet to edit a quantity or a price per unit. If the record has no unit, the default is tons. */
export function AmountModal({ weight, unit, isPrice, isUnitFixed, getData, ...sheetProps }: AmountModalProps) {
  const { units, unitNameOf, retry } = useUnits();
  const tonCode = units.find(({ name }) => name === '吨')?.code;
  // A quantity has no unit until the units have loaded. Otherwise, a user who means pieces would send tons without
  // noticing.
  const defaultUnit = String(tonCode ?? (isPrice && !units.length ? 'ton' : ''));
  return (
    <FormSheet<AmountFields>
      {...sheetProps}
      initialValues={{ weight: String(weight ?? ''), unit }}
      getData={(fields) => getData({ ...fields, unit: fields.unit || defaultUnit })}
    >
      {(fields, change) => (
        <>
          <FormInput
            placeholder="必填，请输入数量"
            keyboardType="decimal-pad"
            value={fields.weight}
            onChange={(text) => change({ weight: cleanNumber(text) })}
            unit={`${isPrice ? '元/' : ''}${unitNameOf(fields.unit || defaultUnit)}`}
            style={{ paddingHorizontal: 16 }}
          />
          <OptionTiles
            title="单位"
            isSingleChoice
            options={units}
            onRetry={retry}
            isSelected={({ code }) => String(code) === (fields.unit || defaultUnit)}
            onPress={({ code }) => {
              if (isUnitFixed && unit && String(code) !== String(unit)) return tip('该订单已派车，单位不能更改');
              change({ unit: String(code) });
            }}
          />
        </>
      )}
    </FormSheet>
  );
}
