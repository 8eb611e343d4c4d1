/*
 * Turns the price fields of a waybill into rows of labels and values. The price and the deposit
 * are prepared as elements first, then placed in the list of rows. Whether the waybill has a fixed
 * price decides both how the price looks and whether the service fee rows are included.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { codeOf } from '@/app/utils';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { hasAmount, LabelRows, QVTag, SectionCard, Text, useUnits } from '@/common';

import { formatPayer } from '../sharedCargoWaybill';
import { formatFuelCardShare } from '../waybillDetail';

/** The prices of a waybill: freight, fuel card, deposit and service fee. */
export function WaybillFreightSection({ detail, title }: { detail: WaybillDetails; title: string }) {
  const { unitNameOf } = useUnits();
  const { pricingType, isTax, freightDriverPer, freightUnit, deposit } = detail;
  const hasFixedPrice = pricingType === 1;
  const isTaxed = codeOf(isTax) === 1;
  // The unit comes either as an object with a name or as a code to look up. `typeof null` is also
  // `object`, hence the `?.`: a null unit leaves the text as `元/`.
  const unit = typeof freightUnit === 'object' ? freightUnit?.name : unitNameOf(freightUnit);
  // An empty price or the number 0 is shown as `--`. Without a fixed price, a text says that it is
  // agreed by phone.
  const price = hasFixedPrice ? (
    <View style={styles.row}>
      <QVTag name={isTaxed ? '含税' : '不含税'} type={isTaxed ? 'blue' : 'default'} />
      <Text style={styles.price}>{freightDriverPer || '--'}</Text>
      <Text style={styles.text}>{`元/${unit ?? ''}`}</Text>
    </View>
  ) : (
    <Text style={styles.price}>电话议价</Text>
  );
  const depositInfo = (
    <View style={styles.row}>
      {detail.depositStatus?.name ? <QVTag name={detail.depositStatus.name} type="success" /> : null}
      <QVTag name="不退还" />
      <Text style={styles.text}>{`${deposit}元`}</Text>
    </View>
  );
  // A row whose condition fails is `false` instead of a pair. The brackets around the percentage
  // matter, since `+` binds more tightly than `||`: `5%` with a payer named 货主 gives `5%(货主付)`,
  // and an empty percentage gives `--(货主付)`.
  return (
    <SectionCard title={title}>
      <LabelRows
        placeholder="--"
        rows={[
          ['运费单价', price],
          ['含油卡', formatFuelCardShare(detail)],
          hasAmount(deposit) && ['订金', depositInfo],
          hasFixedPrice && ['服务费计价规则', detail.serviceCostType],
          hasFixedPrice && ['服务费', (detail.servicePercentStr || '--') + formatPayer(detail.servicefeePayer)],
        ]}
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  price: { fontSize: px2dp(34), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.danger4 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
