/*
 * Builds the price block from the details of one waybill. The large amount comes from
 * `formatFreight`, and the line below it names the unit price and the weight. Nothing is
 * multiplied here: the total is taken from the details, so it does not follow from the two factors
 * on screen. Oil card and deposit appear only if they have an amount.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import { isShortHaulWaybill } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { bizComponents, hasAmount, QVTag, Text, useUnits } from '@/common';

import { formatFreight, formatNetWeight } from '../freight';

import { Block } from './Block';

const { OilFreightRadio } = bizComponents;

type DriverWaybillFreightBlockProps = { title: string; details: WaybillDetails };

/** Shows what a waybill pays, and how the amount is calculated. */
export function DriverWaybillFreightBlock({ title, details }: DriverWaybillFreightBlockProps) {
  const { unitNameOf } = useUnits();
  const { pricingType, freightDriverPer, freightUnit, totalFeightFee, oilCardAmount, oilCardAmountType, deposit } =
    details;
  // `formatFreight` tests the same code, so both places must change together. For such a waybill
  // the total and the unit price both read "电话议价", and the unit "元" is dropped.
  const isNegotiable = pricingType === 2;
  // The listed strings count as "no weight", so a net weight of 0 becomes "-". Before delivery the
  // list is not consulted and the result is "0.00" with the unit. Short-haul waybills skip both
  // rules.
  const weight = isShortHaulWaybill(details) ? '--' : formatNetWeight(details, ['0.00', '0', '']);
  // `||` also replaces an empty unit name: a price of 35 without a known unit gives "35元/--".
  const unitPrice = hasAmount(freightDriverPer)
    ? `${freightDriverPer}元/${unitNameOf(codeOf(freightUnit)) || '--'}`
    : '--';
  const price = isNegotiable ? '电话议价' : unitPrice;
  // This is false if there is no freight. React Native ignores false in a style array, so the text
  // then keeps its base color.
  const amountStyle = hasAmount(totalFeightFee) && styles.redText;
  return (
    <Block title={title}>
      <View style={styles.row}>
        <Text style={[styles.amount, amountStyle]}>
          {formatFreight(details)}
          {isNegotiable ? null : <Text style={styles.unit}>元</Text>}
        </Text>
        {hasAmount(oilCardAmount) ? <OilFreightRadio type={codeOf(oilCardAmountType)} value={oilCardAmount} /> : null}
      </View>
      <Text style={styles.text}>{`单价：${price} x 重量：${weight}`}</Text>
      {hasAmount(deposit) ? (
        <View style={styles.row}>
          <Text style={styles.text}>订金</Text>
          <Text style={[styles.text, amountStyle]}>{`${deposit}元`}</Text>
          <QVTag name="不退还" />
        </View>
      ) : null}
    </Block>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: px2dp(64), flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  amount: { fontSize: px2dp(48), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  redText: { color: Colors.danger4 },
  unit: { fontSize: px2dp(26) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
