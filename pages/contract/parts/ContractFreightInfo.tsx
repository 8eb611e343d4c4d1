/*
 * Edits the freight terms of a contract, with the unit chosen right beside the price. Loss terms
 * are shown here as a summary, but are edited in the sheet that `ContractForm` opens through
 * `onLossesPress`.
 */
import { cleanNumber } from '@/app/utils';
import type { TransportContract } from '@/business/contracts/apiTypes';
import { FormInput, FormSelect, useUnitLabelGetter } from '@/common';

import { formatContractLossTerms } from '../contract';

import { formStyles } from './formStyles';
import { UnitButton } from './UnitButton';

type ContractFreightInfoProps = {
  detail: TransportContract;
  /**
   * Price and unit are reported separately, each as a partial change, so the parent has to merge
   * and not replace.
   */
  onChangeDetail: (fields: TransportContract) => void;
  onLossesPress: () => void;
};

/** The freight price per unit, and how losses are settled. */
export function ContractFreightInfo({ detail, onChangeDetail, onLossesPress }: ContractFreightInfoProps) {
  // Loss terms may refer to units by code, so the summary needs this function for readable names.
  // In the price field, a null price becomes empty text, while 0 stays visible as `0`.
  const getUnitLabel = useUnitLabelGetter();
  return (
    <>
      <FormInput
        label="运费单价"
        labelWidth={formStyles.labelWidth}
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
        style={formStyles.row}
      />
      <FormSelect
        label="损耗免赔"
        labelWidth={{ width: 84 }}
        required
        selected={{ value: formatContractLossTerms(detail, getUnitLabel) }}
        onPress={onLossesPress}
        style={formStyles.row}
      />
    </>
  );
}
