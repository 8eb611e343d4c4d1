/*
 * Lays out the settlement terms as fields bound to the release form. The values come from `form`,
 * and each edit goes back through `change` as an object holding just the fields that differ. Tax
 * and the service fee payer are offered for every source; weights, receipt, fuel card and deposit
 * need `sourceType` 1, and the deposit also needs `canTakeDeposit`. An amount field appears only
 * while its switch is on.
 */
import { View } from 'react-native';

import { cleanAmount } from '@/app/utils';
import { FormInput, GradientFoldTitle, Row, Toggle } from '@/common';

import type { ReleaseForm } from '../useReleaseForm';

import { fieldStyles } from './fieldStyles';
import { OptionField } from './OptionField';

type SwitchRowProps = { label: string; value: boolean; onChange: (isOn: boolean) => unknown };

/**
 * The label is passed twice, once as the visible row text and once to the toggle itself.
 */
const SwitchRow = ({ label, value, onChange }: SwitchRowProps) => (
  <Row
    label={label}
    labelWidth={fieldStyles.labelWidth}
    right={<Toggle label={label} value={value} onValueChange={onChange} />}
    style={fieldStyles.row}
  />
);

/**
 * `value` may be a number or text, but `onChange` reports text, so an amount that was edited is
 * held in the form as a string.
 */
type AmountRowProps = { label: string; value: string | number; unit: string; onChange: (amount: string) => unknown };

/**
 * The text passes through `cleanAmount` before it is reported, so the form never receives the raw
 * input. The field can be marked as required throughout, because it is rendered only once its
 * switch is on.
 */
const AmountRow = ({ label, value, unit, onChange }: AmountRowProps) => (
  <FormInput
    label={label}
    required
    value={value}
    onChange={(text) => onChange(cleanAmount(text))}
    keyboardType="decimal-pad"
    unit={unit}
    style={fieldStyles.row}
  />
);

/** The terms of the source: weights, receipt, tax, service fee, fuel card and deposit. */
export function TermsSection({ form, change, canTakeDeposit }: ReleaseForm & { canTakeDeposit: boolean }) {
  // The calculation type is kept as the first element of an array, so it has to be written back as
  // an array too. Type 1 labels the amount 油卡金额 with the unit 元; any other type labels it 油卡比例
  // with %. Choosing the type that is already set changes nothing, so the entered number survives.
  // Switching the deposit off clears its amount in the same change, whereas switching the fuel
  // card off only hides its fields and leaves their values in the form.
  const isFixedAmount = form.oilCardAmountType[0] === 1;
  return (
    <View>
      <GradientFoldTitle title="结算规则" />
      {form.sourceType === 1 ? (
        <>
          <OptionField
            title="装卸货重量"
            required
            options={[
              { value: 1, label: '要填写', desc: '装卸货后填写实际货量' },
              { value: 2, label: '不填写', desc: '不需要实际货量' },
            ]}
            value={form.isWeighing}
            onChange={(isWeighing) => change({ isWeighing })}
          />
          <OptionField
            title="回单"
            options={[
              { value: 1, label: '要填写', desc: '送达后上传回单' },
              { value: 2, label: '不填写', desc: '不需要回单' },
            ]}
            value={form.needReceipt}
            onChange={(needReceipt) => change({ needReceipt })}
          />
        </>
      ) : null}
      <OptionField
        title="是否含税"
        options={[
          { value: 1, label: '含税' },
          { value: 0, label: '不含税' },
        ]}
        value={form.isTax}
        onChange={(isTax) => change({ isTax })}
      />
      <OptionField
        title="服务费支付方式"
        options={[
          { value: 0, label: '无服务费' },
          { value: 1, label: '托运方' },
          { value: 2, label: '承运方' },
        ]}
        value={form.servicefeePayer}
        onChange={(servicefeePayer) => change({ servicefeePayer })}
      />
      {form.sourceType === 1 ? (
        <>
          <SwitchRow label="运费含油卡" value={form.isOilCard} onChange={(isOilCard) => change({ isOilCard })} />
          {form.isOilCard ? (
            <>
              <OptionField
                title="油卡计算方式"
                options={[
                  { value: 1, label: '固定金额' },
                  { value: 2, label: '运费比例' },
                ]}
                value={form.oilCardAmountType[0]}
                onChange={(type) =>
                  // One type is an amount in yuan, the other a percentage, so the number is cleared.
                  type !== form.oilCardAmountType[0] && change({ oilCardAmountType: [type], oilCardAmount: '' })
                }
              />
              <AmountRow
                label={isFixedAmount ? '油卡金额' : '油卡比例'}
                value={form.oilCardAmount}
                unit={isFixedAmount ? '元' : '%'}
                onChange={(oilCardAmount) => change({ oilCardAmount })}
              />
            </>
          ) : null}
          {canTakeDeposit ? (
            <SwitchRow
              label="收取订金"
              value={form.isDeposit}
              onChange={(isDeposit) => change({ isDeposit, ...(!isDeposit && { deposit: '' }) })}
            />
          ) : null}
          {canTakeDeposit && form.isDeposit ? (
            <AmountRow label="订金金额" value={form.deposit} unit="元" onChange={(deposit) => change({ deposit })} />
          ) : null}
        </>
      ) : null}
    </View>
  );
}
