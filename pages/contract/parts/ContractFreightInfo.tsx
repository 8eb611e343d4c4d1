import { cleanNumber } from '@/app/utils';
import { FormInput, FormSelect, useUnitLabel } from '@/common';

import { lossSummary, type TransportContract } from '../contract';

import { formRow } from './formRow';
import { UnitButton } from './UnitButton';

type ContractFreightInfoProps = {
  detail: TransportContract;
  onChangeDetail: (fields: TransportContract) => void;
  onLossesPress: () => void;
};

/** The freight price per unit, and how losses are settled. */
export function ContractFreightInfo({ detail, onChangeDetail, onLossesPress }: ContractFreightInfoProps) {
  const unitLabel = useUnitLabel();
  return (
    <>
      <FormInput
        label="运费单价"
        labelWidth={formRow.label}
        required
        keyboardType="decimal-pad"
        value={String(detail.amountPer ?? '')}
        onChange={(text) => onChangeDetail({ amountPer: cleanNumber(text) })}
        iconVisible
        renderRight={() => (
          <UnitButton
            prefix="元/ "
            title="选择运费单位"
            unit={detail.amountPerUnit}
            onChange={(amountPerUnit) => onChangeDetail({ amountPerUnit })}
          />
        )}
        style={formRow.row}
      />
      <FormSelect
        label="损耗免赔"
        labelWidth={{ width: 84 }}
        required
        selected={{ value: lossSummary(detail, unitLabel) }}
        onPress={onLossesPress}
        style={formRow.row}
      />
    </>
  );
}
