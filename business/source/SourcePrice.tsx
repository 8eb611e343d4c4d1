import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { hasAmount, Text } from '@/common';
import { OilFreightRadio, OilFreightRadioCustom } from '@/common/tags/OilFreightRadio';

import { isOpenSource, priceOf, type SourceRecord } from './source';

/**
 * The freight charge of a cargo source per unit, how much of the charge is paid to a fuel card, and the required
 * deposit.
 */
export function SourcePrice({ source }: { source: SourceRecord }) {
  const price = priceOf(source);
  const color = isOpenSource(source) ? Colors.danger4 : Colors.text3;
  return (
    <View style={styles.row}>
      <Text style={[styles.price, { color }, price && styles.withSign]}>
        {price ? ' ¥' : '电话议价'}
        {price?.amount}
        {price ? `元/${price.unit}` : null}
      </Text>
      {hasAmount(source.oilCardAmount) ? (
        <OilFreightRadio type={source.oilCardAmountType?.code} value={source.oilCardAmount} />
      ) : null}
      {hasAmount(source.deposit) ? <OilFreightRadioCustom title="订金:" value={source.deposit} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: px2dp(10) },
  price: { fontSize: px2dp(36), lineHeight: px2dp(48), fontWeight: 'bold' },
  // A price starts with a space (" ¥"). Shift it to the left, to align the "¥" with the text above.
  withSign: { marginLeft: -px2dp(9) },
});
