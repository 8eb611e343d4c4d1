import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { hasAmount, Text, useUnits } from '@/common';

import { FieldTitle } from './FieldTitle';
import { NumberField } from './NumberField';
import type { ReceiptCardData, ReceiptRequirements } from './records';
import { calculateNetWeight, isUnweighedGoods, netWeightLabelOf, weightUnitNameOf } from './weights';

type WeightFieldsProps = {
  card: ReceiptCardData;
  requirements: ReceiptRequirements;
  /** Receives the changed weights, including the net weight. */
  onChange: (change: Pick<ReceiptCardData, 'roughWeight' | 'tarWeight' | 'netWeight'>) => unknown;
  /** Whether to show a hint below each field. */
  showsHints?: boolean;
};

const weightsKeyOf = ({ roughWeight, tarWeight }: ReceiptCardData) =>
  [roughWeight, tarWeight].map((weight) => Number(weight || 0)).join();

/** Fields for the gross and tare weight, and the net weight that is calculated from them. */
export function WeightFields({ card, requirements, onChange, showsHints }: WeightFieldsProps) {
  useUnits();
  const { roughWeight, tarWeight, netWeight } = card;
  const correctedCardRef = useRef<ReceiptCardData>(undefined);
  function changeWeights(change: Pick<ReceiptCardData, 'roughWeight' | 'tarWeight'>) {
    const newWeights = { roughWeight, tarWeight, ...change };
    // Example: the driver entered 120 pieces as the gross weight, and a reviewer corrected `netWeight` to 118. If the
    // driver edits a weight and then undoes the edit, show 118 again.
    if (Number(netWeight || 0) !== Number(calculateNetWeight(roughWeight, tarWeight))) correctedCardRef.current = card;
    const correctedCard = correctedCardRef.current;
    const isCorrected = correctedCard && weightsKeyOf(correctedCard) === weightsKeyOf(newWeights);
    onChange({
      ...change,
      netWeight: isCorrected
        ? correctedCard.netWeight
        : calculateNetWeight(newWeights.roughWeight, newWeights.tarWeight),
    });
  }
  /** Gross weights that were typed here, including unfinished ones, such as "0." on the way to 0.6. */
  const [typedGrossWeights] = useState(() => new Set<ReceiptCardData['roughWeight']>());
  function changeGrossWeight(text: string) {
    // If nothing was weighed, the platform sends zeros. In that case, clear the tare, so that the user has to enter it,
    // too. But while the user is typing the gross weight, a tare of 0 may be real.
    const hasNoWeights = !typedGrossWeights.has(roughWeight) && !hasAmount(roughWeight) && !hasAmount(tarWeight);
    typedGrossWeights.add(text);
    changeWeights({ roughWeight: text, ...(hasNoWeights && { tarWeight: '' }) });
  }

  const required = requirements.isWeighing === 1;
  const unit = weightUnitNameOf(requirements.weightUnit);
  const fieldProps = { unit, placeholder: required ? '必填' : '非必填', style: styles.field };
  const netLabel = netWeightLabelOf(requirements.weightUnit);
  const isUnweighed = isUnweighedGoods(requirements);
  const [grossHint, tareHint] = isUnweighed
    ? [`(填写${netLabel ?? ''})`, '(无需填写)']
    : ['(货+车的总重量)', '(车的重量)'];
  return (
    <View>
      <FieldTitle title="货物重量" required={required} />
      <View style={styles.fields}>
        <NumberField
          {...fieldProps}
          label="毛重"
          hint={showsHints ? grossHint : undefined}
          value={roughWeight}
          onChange={changeGrossWeight}
        />
        <NumberField
          {...fieldProps}
          placeholder={isUnweighed ? '非必填' : fieldProps.placeholder}
          label="皮重"
          hint={showsHints ? tareHint : undefined}
          value={tarWeight}
          onChange={(text) => changeWeights({ tarWeight: text })}
        />
      </View>
      {netLabel ? (
        <Text style={styles.netWeightLine}>
          {`${netLabel} `}
          <Text style={[styles.netWeight, Number(netWeight) < 0 && styles.negative]}>{netWeight || '0.00'}</Text>
          {` ${unit}`}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: px2dp(20) },
  field: { flex: 1, minWidth: 0 },
  netWeightLine: { marginTop: px2dp(20), fontSize: px2dp(28), color: Colors.text4 },
  netWeight: { fontSize: px2dp(36), fontWeight: 'bold', color: Colors.text6 },
  negative: { color: Colors.danger4 },
});
